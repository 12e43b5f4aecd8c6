#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"
#include "platform/Component.h"

/// A small explanation beside what it explains. It goes by itself, and when another one opens.
class InfoBoxController : public Component {
public:
    static inline Static<List<Ref<InfoBoxController>>> InfoBoxControllerList = New;
    void describe(ComponentType& type);

    float Delay = 1;

    /// Opens it, or closes it.
    void SetStaticInfo();
    void ActiveOff();

protected:
    void onShown() override;
    void onHidden() override;
};
