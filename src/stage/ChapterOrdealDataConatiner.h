#pragma once

/// The ordeals of the chapters.
class ChapterOrdealDataConatiner {
public:
    void InitChapterOrdealManager();
};
