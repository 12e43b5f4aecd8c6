/*
 * Declares three plain methods and no fields, so an object carries no state.
 */
#pragma once

/// The profile icons.
class ProfileIconContainer {
public:
    void InitManager();
    void CheckGetNewProfileIcon(int index);
    int GetIconIndexUsingCostumeIndex(int costumeIndex);
};
