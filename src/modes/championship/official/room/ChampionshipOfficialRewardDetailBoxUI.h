#pragma once
#include "facts/championship/data/ChampionshipResults.h"
#include "ui/UIBase.h"

class Text;
class UnitItemUI;
class UnitScrollRectUI;

// The prize of a place in an official championship.
class ChampionshipOfficialRewardDetailItemUI : public UIBase {
public:
    void Apply(Championship::RankType rank, const ItemUnit& reward, bool isDivision);

private:
    Ref<UnitItemUI> unit_Reward;
    Ref<Text> label_Rank;
    Ref<SceneObject> go_WinnerTag, go_SecondTag, go_CommonTag;

    FIELDS(UIBase, unit_Reward, label_Rank, go_WinnerTag, go_SecondTag, go_CommonTag)
};

// All of them, the best first. It opens whenever the service tells.
class ChampionshipOfficialRewardDetailBoxUI : public UIBase {
public:
    static void Open(const Championship::OfficialRewards& rewards);

    void OnBackKey() override { OnClickClose(); }

private:
    void Apply(const Championship::OfficialRewards& rewards);
    void OnClickClose();

    Ref<UnitScrollRectUI> unit_Scroll;

    FIELDS(UIBase, unit_Scroll)
    METHODS(OnClickClose)
};
