#include "stage/ChapterOrdealDataConatiner.h"

#include "platform/NotBuilt.h"

void ChapterOrdealDataConatiner::InitChapterOrdealManager() {
    NOT_BUILT("ChapterOrdealDataConatiner::InitChapterOrdealManager");
}
