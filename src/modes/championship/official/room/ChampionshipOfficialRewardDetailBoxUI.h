#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "protocol/packets/OfficialPackets.h"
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

// All of them, the best first.
class ChampionshipOfficialRewardDetailBoxUI : public UIBase {
public:
    static void Open(int officialID);  // once the service has told them
    static void Open(const Net::A_CHAMP_OFFICIAL_DETAILINFO_REWARD& told);

    void OnBackKey() override { OnClickClose(); }

private:
    void Apply(const Net::A_CHAMP_OFFICIAL_DETAILINFO_REWARD& told);
    void OnClickClose();

    Ref<UnitScrollRectUI> unit_Scroll;

    FIELDS(UIBase, unit_Scroll)
    METHODS(OnClickClose)
};
