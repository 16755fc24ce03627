#pragma once
#include "cards/PlayerStat.h"
#include "cardviews/detail/GrowthBoxUI.h"
#include "ui/boxes/MessageBoxData.h"

class Button;
class PlayerBase;
class PlayerCard_Large;
class PlayerDetailTrainingStatUI;
class PriceTagUI;
class Text;
class UnitPlayerUI;
class UnitTeamUI;

// Where the player decides what a training raises: he leaves it to chance, or pays to choose.
class PlayerDetailTrainingBoxUI : public GrowthBoxUI {
public:
    // With the type of training. Max is a rating that wasn't chosen.
    using OnTraining = Action<Shared<PlayerBase>, int, PlayerStat, PlayerDetailStat>;

    static Ref<PlayerDetailTrainingBoxUI> Open(const Shared<PlayerBase>& card, OnTraining onTraining);

    void Init() override;

private:
    void Apply(const Shared<PlayerBase>& card);
    void Choose(int newType, PlayerStat newStat = PlayerStat::Max, PlayerDetailStat newDetail = PlayerDetailStat::Max);
    void ShowStats();
    void ShowPrice(const Ref<PriceTagUI>& tag, int ofType);
    int GuideString() const;
    std::string Question() const;
    bool hasDetail() const { return detailStat != PlayerDetailStat::Max; }

    void OnClickType(int newType);
    void OnClickSummaryStat(size_t row);
    void OnClickDetailStat(int row);
    void OnClickOk();
    void OnConfirm(MsgID answer);

    Ref<PlayerCard_Large> uiCard;
    Ref<UnitPlayerUI> uiPlayer;
    Ref<UnitTeamUI> uiTeam;
    std::vector<Ref<PlayerDetailTrainingStatUI>> uiSummaryStats, uiDetailStats;
    Ref<PriceTagUI> uiRandomMoney, uiChoiceMoney;
    Ref<SceneObject> go_Random, go_Choice, go_Block, go_NoDetails;
    Ref<Text> text_Guide;
    Ref<Button> button_Ok;

    Shared<PlayerBase> pBase;
    int type = 0;  // of MyClubTrainingTBL; none until he chooses
    PlayerStat summaryStat = PlayerStat::Max;
    PlayerDetailStat detailStat = PlayerDetailStat::Max;
    OnTraining onClickTraining;

    FIELDS(GrowthBoxUI, uiCard, uiPlayer, uiTeam, uiSummaryStats, uiDetailStats, uiRandomMoney, uiChoiceMoney,
           go_Random, go_Choice, go_Block, go_NoDetails, text_Guide, button_Ok)
    METHODS(OnClickType, OnClickOk)
};
