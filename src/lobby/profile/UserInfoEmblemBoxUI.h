#pragma once
#include "lobby/profile/LookBoxUI.h"

// The player's box of emblems.
class UserInfoEmblemBoxUI : public LookBoxUI {
public:
    static void Open();
    static void Refresh();  // something was bought, or worn

private:
    std::vector<int> Kinds() const override;
    std::string KindName(int kind) const override;
    std::vector<Look> List(int kind) const override;
    int Worn() const override;
    void Wear(int TID) override;
    void TellNews() override;

    FIELDS(LookBoxUI)
};
