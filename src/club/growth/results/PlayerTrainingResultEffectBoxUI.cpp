#include "club/growth/results/PlayerTrainingResultEffectBoxUI.h"

#include "cards/growth/GrowthRules.h"
#include "cards/growth/TrainingTables.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/CardUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "club/growth/enhance/MyClubPromoteEnhanceStatUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/AnimationClip.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"
#include "ui/widgets/motion/TweenValue.h"

COMPONENT(PlayerTrainingResultEffectBoxUI)

Ref<PlayerTrainingResultEffectBoxUI> PlayerTrainingResultEffectBoxUI::OpenForm(const Shared<PlayerBase>& card,
                                                                               bool isUpgrade) {
    if (!card) return {};
    auto box = MainUI::ActiveUI<PlayerTrainingResultEffectBoxUI>(UI::PlayerTrainingResultEffectBoxUI, UIResc(11010),
                                                                 resultDepth);
    if (!box) return {};
    box->uiCard->SetPlayer(card);
    UIUtil::SetActive(box->go_Training, !isUpgrade);
    UIUtil::SetActive(box->go_Upgrade, isUpgrade);
    UIUtil::SetActive(box->go_Before, isUpgrade);
    UIUtil::SetActive(box->go_Burst, !isUpgrade);
    UIUtil::SetActive(box->go_End, true);
    UIUtil::SetActive(box->go_EndOrNext, false);
    AppSound::StopUISound(isUpgrade ? UIEffectSound::TrainingShow : UIEffectSound::LVUpSShow);
    AppSound::PlayUISound(isUpgrade ? UIEffectSound::LVUpSShow : UIEffectSound::TrainingShow);
    box->Begin(isUpgrade ? box->upgradeClip : box->trainingClip);
    return box;
}

Ref<PlayerTrainingResultEffectBoxUI> PlayerTrainingResultEffectBoxUI::Open(const Shared<PlayerBase>& card,
                                                                           PlayerDetailStat trained) {
    auto box = OpenForm(card, false);
    if (!box) return {};
    UIUtil::SetText(box->label_StatName, Manage::Utility::GetStatName(trained));
    UIUtil::SetText(box->label_StatValue, Manage::Utility::GetNumberString(card->GetStat(trained)));
    UIUtil::SetText(box->label_StatDesc, MyClubTrainingStatTBL::GetString(trained));
    return box;
}

Ref<PlayerTrainingResultEffectBoxUI> PlayerTrainingResultEffectBoxUI::Open(const Shared<PlayerBase>& before,
                                                                           const Shared<PlayerBase>& upgraded) {
    auto box = before ? OpenForm(upgraded, true) : Ref<PlayerTrainingResultEffectBoxUI>();
    if (!box) return {};
    box->uiBefore->SetPlayer(before);
    box->overallBefore = before->overall(), box->overall = upgraded->overall();
    box->ShowOverall(float(box->overallBefore));
    UIUtil::SetText(box->label_Class, Card::Utility::GetCardClassName(upgraded->cardClassTID()));
    for (size_t row = 0; PlayerStat stat : MyClub::Growth::MainStats(upgraded->isPitcher()))
        box->uiRatings.at(row++)->Apply(Manage::Utility::GetStatName(stat), before->GetStat(stat),
                                        upgraded->GetStat(stat));
    return box;
}

void PlayerTrainingResultEffectBoxUI::OfferNext(int text, const PlayerBase& card, Action<> onNext) {
    UIUtil::SetActive(go_End, false);
    UIUtil::SetActive(go_EndOrNext, true);
    UIUtil::SetText(label_Next, text, card.name());
    onClickNext = std::move(onNext);
}

void PlayerTrainingResultEffectBoxUI::OnClickNext() {
    OnClickOk();
    if (!isActive()) onClickNext();
}

void PlayerTrainingResultEffectBoxUI::ShowOverall(float value) { UIUtil::SetText(label_Overall, "{0}", int(value)); }

void PlayerTrainingResultEffectBoxUI::OnTurned() {
    OnCardSound();
    UIUtil::SetActive(go_Burst, true);
}

void PlayerTrainingResultEffectBoxUI::OnCount() {
    constexpr float seconds = 0.5f;
    tween_Overall->onPlaying = tween_Overall->onFinish = Bind(this, &PlayerTrainingResultEffectBoxUI::ShowOverall);
    tween_Overall->Play(float(overallBefore), float(overall), seconds);
}
