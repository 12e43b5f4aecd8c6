#include "TablesTest.h"

TablesTest::TablesTest() {
    linkPackedAssets();
    GameRoot& root = *GameRoot::instance;
    root.AppSetting();
    root.InitServerListManager(New);
    root.ReadyFirstTable();
}
