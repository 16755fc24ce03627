#include "lobby/mastery/UserInfoMasteryUnitUI.h"

#include "account/UserInfo.h"
#include "account/mastery/MasteryBase.h"
#include "cards/utility/TextUtility.h"
#include "protocol/account/Mastery.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "texts/Account.h"
#include "texts/Profile.h"
#include "ui/LongTouchUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(UserInfoMasteryUnitUI)

using Manage::Utility::GetStringFormat;
using Mastery::MasteryBase;
using enum MasteryBase::State;

void UserInfoMasteryUnitUI::Apply(const Shared<MasteryBase>& mastery, int ofStep, bool isLocked) {
    masteryBase = mastery;
    step = ofStep;
    isLock = isLocked;
    Refresh();
}

void UserInfoMasteryUnitUI::Refresh() {
    auto state = masteryBase->state();
    auto& sign = state == Master ? sprite_Master : state == Learning ? sprite_avaliableLevelup : sprite_Learning;
    UIUtil::SetImage(button_Interaction, isLock ? sprite_Zero : sign);
    UIUtil::SetText(text_title, Texts::nameOfMastery, masteryBase->title());
    UIUtil::SetText(text_Effect, masteryBase->effectText());
    UIUtil::SetText(text_LevelNum, masteryBase->levelString());
    UIUtil::SetText(text_LevelMax, masteryBase->nextLevelString());
    UIUtil::SetSlider(slider_Level, float(masteryBase->level) / float(masteryBase->listData->maxLevel));
    UIUtil::SetActive(group_Level, state != Zero);
    UIUtil::SetActive(display_LevelNum, state == Learning);
    UIUtil::SetActive(display_LevelMax, state == Master);
}

void UserInfoMasteryUnitUI::OnPointerEnter(const Pointer&) {
    using namespace Mastery::Define;
    CallLater(&UserInfoMasteryUnitUI::ShowDescription,
              MASTERY_DESCRIPTION_TOOLTIP_POP_TIME + MASTERY_DESCRIPTION_TOOLTIP_POP_DELAY);
}

void UserInfoMasteryUnitUI::OnPointerExit(const Pointer&) {
    CancelCall(&UserInfoMasteryUnitUI::ShowDescription);
    InactiveDescription();
}

bool UserInfoMasteryUnitUI::OnPointerDown(const Pointer&) {
    using namespace Mastery::Define;
    isMute = false;
    CancelCalls();
    LongTouchUI::Active(*rectTransform(), MASTERY_DESCRIPTION_TOOLTIP_POP_TIME, MASTERY_DESCRIPTION_TOOLTIP_POP_DELAY,
                        false);
    CallLater(&UserInfoMasteryUnitUI::ActiveDescription,
              MASTERY_DESCRIPTION_TOOLTIP_POP_TIME + MASTERY_DESCRIPTION_TOOLTIP_POP_DELAY);
    return true;
}

bool UserInfoMasteryUnitUI::OnPointerUp(const Pointer&) {
    LongTouchUI::Inactive();
    CancelCalls();
    InactiveDescription();
    return true;
}

// Only a click learns: a finger that has swiped the page lifts here too.
bool UserInfoMasteryUnitUI::OnPointerClick(const Pointer&) {
    if (!isMute) OnInteractAttribute();
    return true;
}

void UserInfoMasteryUnitUI::ShowDescription() {
    isDescribed = true;
    onActiveDescription(true, *masteryBase, *pivot_Tooltip);
}

void UserInfoMasteryUnitUI::ActiveDescription() {
    LongTouchUI::Inactive();
    isMute = true;
    ShowDescription();
}

void UserInfoMasteryUnitUI::InactiveDescription() {
    if (isDescribed) {
        isDescribed = false;
        onActiveDescription(false, *masteryBase, *pivot_Tooltip);
    }
}

void UserInfoMasteryUnitUI::OnInteractAttribute() {
    if (isLock && step > 1)
        MessageBoxUI::Open(MsgType::Ok, GetStringFormat(Texts::learnMoreOfStep, step - 1));
    else if (masteryBase->state() == Master)
        SendLevelUp();  // the service says why not
    else
        AskLevelUp();
}

void UserInfoMasteryUnitUI::AskLevelUp() {
    int points = masteryBase->nextLevelRequiredPoint();
    auto question = masteryBase->state() == Zero
                        ? GetStringFormat(Texts::askToLearnMastery, masteryBase->title(), points)
                        : GetStringFormat(Texts::askToLearnMoreMastery, masteryBase->title(),
                                          masteryBase->levelString(), masteryBase->nextLevelString(), points);
    MessageBoxUI::Ask(question, Bind(this, [this] {
                          if (UserInfo::Inst().masteryMgr.AbleLevelup(*masteryBase))
                              SendLevelUp();
                          else
                              MessageBoxUI::Open(MsgType::Ok, Texts::notEnoughMasteryPoints);
                      }));
}

void UserInfoMasteryUnitUI::SendLevelUp() {
    Net::GProtocol::OnSend_R_ACCOUNT_MASTERY_LEVELUP(0, masteryBase->listData->TID, masteryBase->level);
}
