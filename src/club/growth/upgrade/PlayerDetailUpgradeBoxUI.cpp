#include "club/growth/upgrade/PlayerDetailUpgradeBoxUI.h"

#include "cards/club/MyClubInfo.h"
#include "cards/growth/GrowthRules.h"
#include "cards/growth/UpgradeTables.h"
#include "cardviews/card/PlayerCard.h"
#include "club/growth/upgrade/PlayerDetailUpgradePerItemUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"
#include "ui/widgets/PriceTagUI.h"
#include "ui/widgets/UnitPoolUI.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(PlayerDetailUpgradeBoxUI)
POPUP(PlayerDetailUpgradeBoxUI, 34, Popup::Page, 960, UIResc("PlayerDetail", "PlayerDetailUpgradeBoxUI"))

Ref<PlayerDetailUpgradeBoxUI> PlayerDetailUpgradeBoxUI::Open(const Shared<PlayerBase>& card, Action<int> onOk) {
    if (!card || MyClub::Growth::UpgradeOutcomes(*card->playerData(), MyClubPromoteData::normal).empty()) return {};
    auto box = MainUI::Open<PlayerDetailUpgradeBoxUI>(UI::PlayerDetailUpgradeBoxUI);
    if (!box) return {};
    box->Apply(card);
    box->onClickOk = std::move(onOk);
    return box;
}

void PlayerDetailUpgradeBoxUI::Apply(const Shared<PlayerBase>& card) {
    pBase = card;
    uiCard->SetPlayer(card);
    uiPlayer->Apply(card);
    uiTeam->Apply(card->teamTID());

    const PlayerData& design = *card->playerData();
    normalProbs = MyClub::Growth::UpgradeOutcomes(design, MyClubPromoteData::normal);
    specialProbs = MyClub::Growth::UpgradeOutcomes(design, MyClubPromoteData::unique);
    const auto better = MyClub::Growth::UpgradedDesign(design, normalProbs.front()->growCardKindTID);
    UIUtil::SetText(text_Afresh, Texts::upgradeStartsAfresh, card->myClubInfo->training.maxCount(),
                    MyClub::Training(better->cardTID, better->cardKindTID).maxCount());
    uiNormalMoney->Apply(normalProbs.front()->moneyType, normalProbs.front()->moneyValue);

    const bool isAbleSeasonable = MyClub::Growth::IsUniqueUpgradeOffered(design);
    UIUtil::SetButtonEnabled(button_Unique, isAbleSeasonable);
    UIUtil::SetActive(go_DisableSeasonble, !isAbleSeasonable);
    uiUniqueMoney->SetActive(isAbleSeasonable);
    if (isAbleSeasonable) uiUniqueMoney->Apply(specialProbs.front()->moneyType, specialProbs.front()->moneyValue);
    Choose(MyClubPromoteData::normal);
}

void PlayerDetailUpgradeBoxUI::Choose(int newType) {
    type = newType;
    UIUtil::SetActive(go_Normal, type == MyClubPromoteData::normal);
    UIUtil::SetActive(go_Unique, type == MyClubPromoteData::unique);
    UIUtil::SetButtonEnabled(button_Ok, type > 0);
    ShowOutcomes(type == MyClubPromoteData::unique ? specialProbs : normalProbs);
}

// Class by class, as the normal upgrade lists them, and each compared with its chance there.
void PlayerDetailUpgradeBoxUI::ShowOutcomes(const Outcomes& outcomes) {
    Outcomes byClass = outcomes;
    std::ranges::stable_sort(byClass, {}, [this](Row<MyClubPromoteData> outcome) {
        return std::ranges::find(normalProbs, outcome->classTID, &MyClubPromoteData::classTID);
    });
    uiOutcomes->ClearItem();
    for (auto outcome : byClass) {
        auto normal = std::ranges::find(normalProbs, outcome->growCardKindTID, &MyClubPromoteData::growCardKindTID);
        const int64_t normalProb = (normal == normalProbs.end() ? outcome : *normal)->getProb;
        uiOutcomes->AddItem<PlayerDetailUpgradePerItemUI>()->Apply(*pBase, *outcome, outcome->getProb <=> normalProb);
    }
}

void PlayerDetailUpgradeBoxUI::OnClickType(int newType) {
    if (newType != type) AppSound::PlayUISound(UIEffectSound::Select);
    Choose(newType == type ? 0 : newType);
}

void PlayerDetailUpgradeBoxUI::OnClickOk() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    OnClose();
    if (type > 0) onClickOk(type);
}
