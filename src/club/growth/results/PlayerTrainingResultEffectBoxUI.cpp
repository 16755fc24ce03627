#include "club/growth/results/PlayerTrainingResultEffectBoxUI.h"

#include "cards/growth/GrowthRules.h"
#include "cards/growth/TrainingTables.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/CardUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "club/growth/enhance/MyClubPromoteEnhanceStatUI.h"
#include "facts/club/PromoteUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/AnimationClip.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"
#include "ui/widgets/motion/TweenValue.h"

COMPONENT(PlayerTrainingResultEffectBoxUI)
POPUP(PlayerTrainingResultEffectBoxUI, 51, Popup::Page, 970, UIResc(11010))

namespace {
std::string GainsOf(PlayerBase& card) {
    std::string gains;
    const StatUnit* trained = card.myClubTrainingStatus();
    for (auto& row : MyClubTrainingStatTBL::GetDatas())
        if (const int gain = trained ? trained->Get(row.detailStat) : 0; gain > 0)
            gains += Format("{0}{1}\u00A0+{2}", gains.empty() ? "" : "  ·  ",
                            Manage::Utility::GetStatName(row.detailStat), gain);
    return gains;
}
}  // namespace

Ref<PlayerTrainingResultEffectBoxUI> PlayerTrainingResultEffectBoxUI::OpenForm(const Shared<PlayerBase>& card,
                                                                               bool isUpgrade) {
    if (!card) return {};
    auto box = MainUI::Open<PlayerTrainingResultEffectBoxUI>(UI::PlayerTrainingResultEffectBoxUI);
    if (!box) return {};
    box->uiCard->SetPlayer(card);
    UIUtil::SetActive(box->go_Training, !isUpgrade);
    UIUtil::SetActive(box->go_Upgrade, isUpgrade);
    UIUtil::SetActive(box->go_Before, isUpgrade);
    UIUtil::SetActive(box->go_Burst, false);
    UIUtil::SetActive(box->go_Burst, !isUpgrade);
    AppSound::StopUISound(isUpgrade ? UIEffectSound::TrainingShow : UIEffectSound::LVUpSShow);
    AppSound::PlayUISound(isUpgrade ? UIEffectSound::LVUpSShow : UIEffectSound::TrainingShow);
    box->Begin(isUpgrade ? box->upgradeClip : box->trainingClip);
    return box;
}

Ref<PlayerTrainingResultEffectBoxUI> PlayerTrainingResultEffectBoxUI::Open(const Shared<PlayerBase>& before,
                                                                           const Shared<PlayerBase>& card,
                                                                           PlayerDetailStat stat) {
    auto box = OpenForm(card, false);
    if (!box) return {};
    UIUtil::SetText(box->label_StatName, Manage::Utility::GetStatName(stat));
    UIUtil::SetText(box->label_StatValue, Manage::Utility::GetNumberString(before->GetStat(stat)));
    box->trained = card->GetStat(stat);
    UIUtil::SetText(box->label_StatDesc, MyClubTrainingStatTBL::GetString(stat));
    box->overallBefore = before->overall();
    box->overall = card->overall();
    box->ShowOverall(float(box->overallBefore));
    UIUtil::SetActive(box->go_Risen, box->overall > box->overallBefore);
    if (card->myClubInfo) {
        box->ShowTrainings(*card);
        box->ShowWayToNextOverall(*card);
    }
    return box;
}

void PlayerTrainingResultEffectBoxUI::ShowTrainings(PlayerBase& card) {
    const auto& training = card.myClubInfo->training;
    UIUtil::SetText(label_Trainings, Texts::trainingOfCard, training.count, training.maxCount());
    UIUtil::SetActive(label_SoFar, training.count > 1);
    UIUtil::SetText(label_SoFar, Texts::risenSoFar, GainsOf(card));
}

void PlayerTrainingResultEffectBoxUI::ShowWayToNextOverall(const PlayerBase& card) {
    const auto& training = card.myClubInfo->training;
    const int missing = MyClub::Utility::TrainingsToNextOverall(card), left = training.maxCount() - training.count;
    const int upgraded = missing > left && left > 0 ? MyClub::Utility::OverallUpgraded(card) : 0;
    const bool isForUpgrade = upgraded > card.overall();
    UIUtil::SetText(label_ToNext,
                    missing <= left            ? Texts::trainingsToNextOverall
                    : isForUpgrade             ? Texts::trainingLeadsToUpgrade
                    : left > 0                 ? Texts::tooFewToNextOverall
                    : training.isAbleUpgrade() ? Texts::readyForUpgrade
                                               : Texts::fullyTrained,
                    missing, isForUpgrade ? upgraded : card.overall() + 1, left);
    UIUtil::SetSlider(slider_ToNext, MyClub::Utility::WayToNextOverall(card));
}

Ref<PlayerTrainingResultEffectBoxUI> PlayerTrainingResultEffectBoxUI::Open(const Shared<PlayerBase>& before,
                                                                           const Shared<PlayerBase>& upgraded) {
    auto box = before ? OpenForm(upgraded, true) : Ref<PlayerTrainingResultEffectBoxUI>();
    if (!box) return {};
    box->uiBefore->SetPlayer(before);
    box->overallBefore = before->overall();
    box->overall = upgraded->overall();
    box->ShowOverall(float(box->overallBefore));
    UIUtil::SetText(box->label_Class, Card::Utility::GetCardClassName(upgraded->cardClassTID()));
    for (size_t row = 0; PlayerStat stat : MyClub::Growth::MainStats(upgraded->isPitcher()))
        box->uiRatings.at(row++)->Apply(Manage::Utility::GetStatName(stat), before->GetStat(stat),
                                        upgraded->GetStat(stat));
    return box;
}

void PlayerTrainingResultEffectBoxUI::ShowOverall(float value) {
    for (auto& label : {label_Overall, label_TrainedOverall}) UIUtil::SetText(label, "{0}", int(value));
}

void PlayerTrainingResultEffectBoxUI::OnTurned() {
    OnCardSound();
    UIUtil::SetActive(go_Burst, true);
}

void PlayerTrainingResultEffectBoxUI::OnCount() {
    UIUtil::SetText(label_StatValue, Manage::Utility::GetNumberString(trained));
    constexpr float seconds = 0.5f;
    tween_Overall->onPlaying = tween_Overall->onFinish = Bind(this, &PlayerTrainingResultEffectBoxUI::ShowOverall);
    tween_Overall->Play(float(overallBefore), float(overall), seconds);
}
