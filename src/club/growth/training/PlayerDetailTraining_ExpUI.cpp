#include "club/growth/training/PlayerDetailTraining_ExpUI.h"

#include "account/UserInfo.h"
#include "cards/PlayerBase.h"
#include "cards/utility/TextUtility.h"
#include "club/growth/training/MyClubPromoteTrainingExpBoxUI.h"
#include "club/growth/upgrade/PlayerDetailUpgradeBoxUI.h"
#include "facts/club/PromoteUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(PlayerDetailTraining_ExpUI)

void PlayerDetailTraining_ExpUI::Apply(const Shared<PlayerBase>& card) {
    pBase = card;
    SetActive(card && card->myClubInfo);
    if (!isActive()) return;
    SetExp(card->myClubInfo->training);
    SetTraining(card->myClubInfo->training);
}

void PlayerDetailTraining_ExpUI::SetExp(const MyClub::Training& training) {
    const bool isDone = training.isTrainingMax();
    const int percent = isDone ? 100 : training.expPercent();
    UIUtil::SetText(label_CurExp, "{0}%", percent);
    UIUtil::SetText(label_ReaminExp, isDone ? Texts::fullyTrained : Texts::percentToGo, 100 - percent);
    UIUtil::SetSlider(slider_CurExp, isDone ? 1 : training.expRate());
    UIUtil::SetText(label_Ways, training.isAbleExpUp() ? Texts::whatFillsExperience : Texts::howExperienceComes,
                    Manage::Utility::GetMoneyText(training.missingExp()),
                    Manage::Utility::GetMoneyText(UserInfo::Inst().myClubTP()));
    UIUtil::SetButtonEnabled(button_Exp, training.isAbleExpUp());
}

void PlayerDetailTraining_ExpUI::SetTraining(const MyClub::Training& training) {
    uiPips->ClearItem();
    for (int pip = 0; pip < training.maxCount(); ++pip)
        uiPips->AddItem<UISprite>()->SetColorOption(pip < training.count ? ColorUnit::State::Custom1
                                                                         : ColorUnit::State::Custom0);
    UIUtil::SetText(label_TrainingCount, Texts::experienceOfCard, training.count, training.maxCount());

    const bool isAbleUpgrade = training.isAbleUpgrade();
    const int trained = MyClub::Utility::OverallFullyTrained(*pBase);
    const int upgraded = MyClub::Utility::OverallUpgraded(*pBase);
    UIUtil::SetText(label_Desc,
                    MyClub::Utility::GainsByUpgrade(*pBase) ? Texts::readyForUpgrade
                    : isAbleUpgrade                         ? Texts::upgradeLosesAtFirst
                    : training.isTrainingMax()              ? Texts::hasHadAllTraining
                    : upgraded > trained                    ? Texts::trainingLeadsToUpgrade
                                                            : Texts::whatTrainingGives,
                    trained, upgraded);
    UIUtil::SetActive(button_Upgrade, isAbleUpgrade);
    UIUtil::SetActive(button_Training, !isAbleUpgrade);
    UIUtil::SetButtonEnabled(button_Training, training.isAbleTraining());
}

void PlayerDetailTraining_ExpUI::OnClickExp() {
    MyClubPromoteTrainingExpBoxUI::Open(pBase, Bind(this, [this, card = pBase](int) { onClickExp(card); }),
                                        onClickMove);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void PlayerDetailTraining_ExpUI::OnClickTraining() {
    PlayerDetailTrainingBoxUI::Open(pBase, onClickTraining);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void PlayerDetailTraining_ExpUI::OnClickUpgrade() {
    PlayerDetailUpgradeBoxUI::Open(pBase, Bind(this, [this, card = pBase](int type) { onClickUpgrade(card, type); }));
    AppSound::PlayUISound(UIEffectSound::Ok);
}
