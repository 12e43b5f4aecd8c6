/*
 * Describes two tables: stages, keyed by chapter and dungeon together, and spoken lines, keyed by
 * their index. The numbers in the four lists of a stage are keys of the second table.
 */
#include "presentation/SpeechBubbleData.h"

#include "core/base/Record.h"

static const Table<SpeechBubbleData> table("SpeechBubbleTable");
void SpeechBubbleData::describe(Shape& shape) {
    shape.FIELDS(ChapterIndex, DungeonIndex, TextList, StartTextList, StartChattingTextList,
                 EndChattingTextList);
    shape.key(ChapterIndex, DungeonIndex);
    // Pointers let one loop visit the members themselves without copying the lists.
    for (const List<int>* lines : {&TextList, &StartTextList, &StartChattingTextList, &EndChattingTextList}) {
        shape.refers(*lines, "SpeechBubbleTextTable");
    }
}

static const Table<SpeechBubbleTextData> textTable("SpeechBubbleTextTable");
void SpeechBubbleTextData::describe(Shape& shape) {
    shape.FIELDS(Index, LocalizationKey, FriendIndex, Lifetime, ChattingPofilePath, IsRight,
                 CreatureAnimation, ChattingDelay, SoundPathKR, SoundPathEN, SoundPathJP);
    shape.key(Index);
}
