#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"
#include "platform/Component.h"

class Shape;

struct Account {
    int AccountID = 0;
    int64_t CurrentGold = 0;
    int Lv_Power = 0;
    int Lv_HP = 0;
    int Lv_MP = 0;
    void describe(Shape& shape);
};

/// Looks at and clears the accounts of a local table. For test scenes: the game itself has none.
class AccountData : public Component {
public:
    static inline Static<int> getaccountid = 0;
    static inline Static<int64_t> getcurrentgold = int64_t(0);
    static inline Static<int> getlvpower = 0;
    static inline Static<int> getlvhp = 0;
    static inline Static<int> getlvmp = 0;

    /// Copies an account's values into the fields above.
    void GainAccountData(int id);
    void Reset(int id);
    void Save(int id);

protected:
    void onStarted() override;

private:
    Shared<Account> FirstOf(int id) const;

    List<Shared<Account>> _accounts = New;
};
