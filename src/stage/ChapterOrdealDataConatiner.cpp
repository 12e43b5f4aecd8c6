/*
 * The four methods each do nothing but invoke NOT_BUILT with their own name. EndChapterOrdeal
 * leaves its parameters unnamed because it uses none of them, the callback included.
 */
#include "stage/ChapterOrdealDataConatiner.h"

#include "platform/NotBuilt.h"

void ChapterOrdealDataConatiner::InitChapterOrdealManager() {
    NOT_BUILT("ChapterOrdealDataConatiner::InitChapterOrdealManager");
}
void ChapterOrdealDataConatiner::EndChapterOrdeal(
    int, int, bool, std::function<void(bool, int, const List<Shared<RewardResult>>&)>) {
    NOT_BUILT("ChapterOrdealDataConatiner::EndChapterOrdeal");
}
void ChapterOrdealDataConatiner::ExitChapterOrdeal_ToPastDungeon() {
    NOT_BUILT("ChapterOrdealDataConatiner::ExitChapterOrdeal_ToPastDungeon");
}
void ChapterOrdealDataConatiner::RetryChapterOrdeal() {
    NOT_BUILT("ChapterOrdealDataConatiner::RetryChapterOrdeal");
}
