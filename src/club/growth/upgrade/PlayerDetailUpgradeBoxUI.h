#pragma once
#include "cardviews/detail/GrowthBoxUI.h"

class Button;
class PlayerBase;
class PlayerCard_Large;
class PriceTagUI;
class Text;
class UnitPlayerUI;
class UnitPoolUI;
class UnitTeamUI;
struct MyClubPromoteData;

// Offers a fully trained card its upgrade: what it may become, how likely, and for how much.
class PlayerDetailUpgradeBoxUI : public GrowthBoxUI {
public:
    // None for a card that has nothing to grow into. The callback gets the type of upgrade.
    static Ref<PlayerDetailUpgradeBoxUI> Open(const Shared<PlayerBase>& card, Action<int> onOk);

private:
    using Outcomes = std::vector<Row<MyClubPromoteData>>;

    void Apply(const Shared<PlayerBase>& card);
    void Choose(int newType);
    void ShowOutcomes(const Outcomes& outcomes);
    void OnClickType(int newType);
    void OnClickOk();

    Ref<PlayerCard_Large> uiCard;
    Ref<UnitPlayerUI> uiPlayer;
    Ref<UnitTeamUI> uiTeam;
    Ref<UnitPoolUI> uiOutcomes;
    Ref<PriceTagUI> uiNormalMoney, uiUniqueMoney;
    Ref<SceneObject> go_Normal, go_Unique, go_DisableSeasonble;
    Ref<Button> button_Unique, button_Ok;
    Ref<Text> text_Afresh;

    Shared<PlayerBase> pBase;
    Outcomes normalProbs, specialProbs;
    int type = 0;  // of MyClubPromoteTBL; 0 is none
    Action<int> onClickOk;

    FIELDS(GrowthBoxUI, uiCard, uiPlayer, uiTeam, uiOutcomes, uiNormalMoney, uiUniqueMoney, go_Normal, go_Unique,
           go_DisableSeasonble, button_Unique, button_Ok, text_Afresh)
    METHODS(OnClickType, OnClickOk)
};
