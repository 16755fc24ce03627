#include "club/growth/training/PlayerDetailTrainingBoxUI.h"

#include "account/UserInfo.h"
#include "cards/growth/GrowthRules.h"
#include "cards/growth/TrainingTables.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/StatUtility.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "club/growth/training/PlayerDetailTrainingStatUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/PriceTagUI.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(PlayerDetailTrainingBoxUI)
POPUP(PlayerDetailTrainingBoxUI, 33, Popup::Page, 960, UIResc("PlayerDetail", "PlayerDetailTrainingBoxUI"))

namespace {
constexpr int undecided = 0, byChance = MyClubTrainingData::random, byChoice = MyClubTrainingData::choice;
}

Ref<PlayerDetailTrainingBoxUI> PlayerDetailTrainingBoxUI::Open(const Shared<PlayerBase>& card, OnTraining onTraining) {
    if (!card) return {};
    auto box = MainUI::Open<PlayerDetailTrainingBoxUI>(UI::PlayerDetailTrainingBoxUI);
    if (!box) return {};
    box->Apply(card);
    box->onClickTraining = std::move(onTraining);
    return box;
}

void PlayerDetailTrainingBoxUI::Init() {
    for (size_t row = 0; row < uiSummaryStats.size(); ++row)
        uiSummaryStats[row]->onClick = Bind(this, [this, row] { OnClickSummaryStat(row); });
    for (int row = 0; auto& ui : uiDetailStats) ui->onClick = Bind(this, [this, at = row++] { OnClickDetailStat(at); });
}

void PlayerDetailTrainingBoxUI::Apply(const Shared<PlayerBase>& card) {
    pBase = card;
    uiCard->SetPlayer(card);
    uiPlayer->Apply(card);
    uiTeam->Apply(card->teamTID());
    Choose(undecided);
}

void PlayerDetailTrainingBoxUI::Choose(int newType, PlayerStat newStat, PlayerDetailStat newDetail) {
    type = newType;
    summaryStat = newStat;
    detailStat = newDetail;
    UIUtil::SetActive(go_Random, type == byChance);
    UIUtil::SetActive(go_Choice, type == byChoice);
    UIUtil::SetActive(go_Block, type == byChance);
    ShowStats();
    ShowPrice(uiRandomMoney, byChance);
    ShowPrice(uiChoiceMoney, byChoice);
    UIUtil::SetText(text_Guide, GuideString());
    UIUtil::SetButtonEnabled(button_Ok, type == byChance || summaryStat != PlayerStat::Max);
}

void PlayerDetailTrainingBoxUI::ShowStats() {
    for (size_t row = 0; PlayerStat stat : MyClub::Growth::MainStats(pBase->isPitcher())) {
        auto& ui = uiSummaryStats.at(row++);
        ui->Apply(stat, pBase->GetStat(stat));
        ui->SetOn(stat == summaryStat);
        ui->SetEnabledToggle(type == byChoice);
    }
    const bool hasStat = summaryStat != PlayerStat::Max;
    UIUtil::SetActive(go_NoDetails, !hasStat && type != byChance);
    for (int row = 0; auto& ui : uiDetailStats) {
        ui->SetActive(hasStat);
        if (!hasStat) continue;
        const PlayerDetailStat detail = Manage::Utility::GetDetailStatByStat(summaryStat, row++);
        ui->Apply(detail, pBase->GetStat(detail));
        ui->SetOn(detail == detailStat);
    }
}

void PlayerDetailTrainingBoxUI::ShowPrice(const Ref<PriceTagUI>& tag, int ofType) {
    auto training = MyClubTrainingTBL::GetData(ofType);
    tag->SetActive(bool(training));
    if (training) tag->Apply(training->moneyType, training->GetPrice(hasDetail()));
}

int PlayerDetailTrainingBoxUI::GuideString() const {
    if (type == undecided) return Texts::chanceOrChoice;
    if (type == byChance) return Texts::anyDetailRises;
    if (summaryStat == PlayerStat::Max) return Texts::chooseARating;
    return hasDetail() ? Texts::thisDetailRises : Texts::oneOfTwoRises;
}

void PlayerDetailTrainingBoxUI::OnClickType(int newType) {
    AppSound::PlayUISound(UIEffectSound::Select);
    if (newType != type) Choose(newType);
}

// A second touch lets go of what was chosen.
void PlayerDetailTrainingBoxUI::OnClickSummaryStat(size_t row) {
    const PlayerStat stat = MyClub::Growth::MainStats(pBase->isPitcher()).at(row);
    if (stat != summaryStat) AppSound::PlayUISound(UIEffectSound::Select);
    Choose(type, stat == summaryStat ? PlayerStat::Max : stat);
}

void PlayerDetailTrainingBoxUI::OnClickDetailStat(int row) {
    const PlayerDetailStat detail = Manage::Utility::GetDetailStatByStat(summaryStat, row);
    if (detail != detailStat) AppSound::PlayUISound(UIEffectSound::Select);
    Choose(type, summaryStat, detail == detailStat ? PlayerDetailStat::Max : detail);
}

std::string PlayerDetailTrainingBoxUI::Question() const {
    using namespace Manage::Utility;
    if (type == byChance) return GetString(Texts::askToTrainAtRandom);
    return hasDetail() ? GetStringFormat(Texts::askToTrainDetail, GetStatName(detailStat))
                       : GetStringFormat(Texts::askToTrainRating, GetStatName(summaryStat));
}

void PlayerDetailTrainingBoxUI::OnClickOk() {
    auto training = MyClubTrainingTBL::GetData(type);
    if (!training) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    MessageBoxData question{.msgType = MsgType::OkCancel,
                            .msg = Question(),
                            .onMessage = Bind(this, &PlayerDetailTrainingBoxUI::OnConfirm),
                            .title = Manage::Utility::GetString(type == byChoice ? Texts::byChoice : Texts::atRandom)};
    auto priceIn = [&](MoneyType money) { return training->moneyType == money ? training->GetPrice(hasDetail()) : -1; };
    question.AddMoney(priceIn(MoneyType::Gold), priceIn(MoneyType::Cash), priceIn(MoneyType::Mileage));
    MessageBoxUI::Open(std::move(question));
}

void PlayerDetailTrainingBoxUI::OnConfirm(MsgID answer) {
    if (answer != MsgID::Ok) return;
    auto training = MyClubTrainingTBL::GetData(type);
    const int price = training->GetPrice(hasDetail());
    if (price > 0 && UserInfo::Inst().accountMoney.GetValue(training->moneyType) < price) {
        MessageBoxUI::Open(MsgType::Ok, Texts::notEnoughForThis);
        return;
    }
    OnClose();
    onClickTraining(pBase, type, summaryStat, detailStat);
}
