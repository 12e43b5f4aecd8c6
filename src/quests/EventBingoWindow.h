/*
 * Keeps the bingo progress in static members, so it belongs to the class and not to one window
 * object.
 */
#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"
#include "platform/Component.h"

/// The board of the bingo event.
class EventBingoWindow : public Component {
public:
    static inline Static<List<int>> OpenedBingoList = New;
    static inline Static<List<int>> CompleteBingoList = New;
    static inline Static<int> BingoBoardStep = 0;
    static inline Static<Ref<EventBingoWindow>> Instance;
    void SortMissionList();
};
