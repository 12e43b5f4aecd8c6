#pragma once
#include "GameTest.h"
#include "core/GameRoot.h"

/// A test with the game's own tables, as after the title has built them.
class TablesTest : public GameTest {
protected:
    TablesTest();
};
