/*
 * Links the packed assets, then builds the tables, before each test.
 */
#include "TablesTest.h"

#include "boot/NewPlayer.h"

TablesTest::TablesTest() {
    linkPackedAssets();
    startWithTables();
}
