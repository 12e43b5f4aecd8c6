#pragma once
#include <string>

#include "core/base/List.h"

class Shape;

/// Who speaks in a stage: indexes of lines.
struct SpeechBubbleData {
    int ChapterIndex = 0;
    int DungeonIndex = 0;
    List<int> TextList = New;       // one of them again and again
    List<int> StartTextList = New;  // one of them at the start
    // Stories, told in this order.
    List<int> StartChattingTextList = New;
    List<int> EndChattingTextList = New;
    void describe(Shape& shape);
};

/// One line.
struct SpeechBubbleTextData {
    int Index = 0;
    std::string LocalizationKey;
    int FriendIndex = 0;                  // 0: the hero speaks, else the companion
    float Lifetime = 0;                   // seconds
    std::string ChattingPofilePath;       // a portrait; empty: the usual one
    bool IsRight = false;                 // somebody else speaks
    List<std::string> CreatureAnimation;  // a creature's index, and how it moves meanwhile
    float ChattingDelay = 0;              // seconds until the next line of the story
    std::string SoundPathKR, SoundPathEN, SoundPathJP;
    void describe(Shape& shape);
};
