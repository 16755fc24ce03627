#pragma once
#include <compare>

#include "ui/UIBase.h"

class CardTreeNodeUI;
class PlayerBase;
class Text;
class UILabel;
struct MyClubPromoteData;

// What a card may become by an upgrade, and how likely that is.
class PlayerDetailUpgradePerItemUI : public UIBase {
public:
    void Apply(const PlayerBase& own, const MyClubPromoteData& outcome, std::strong_ordering toNormal);

private:
    Ref<CardTreeNodeUI> uiKind;
    Ref<UILabel> label_Prob;
    Ref<Text> label_Trained;

    FIELDS(UIBase, uiKind, label_Prob, label_Trained)
};
