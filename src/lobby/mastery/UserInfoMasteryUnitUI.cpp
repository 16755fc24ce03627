#include "lobby/mastery/UserInfoMasteryUnitUI.h"

#include "cards/utility/TextUtility.h"
#include "lobby/account/UserInfo.h"
#include "lobby/mastery/UserInfoMasteryUI.h"
#include "protocol/account/Mastery.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "ui/LongTouchUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(UserInfoMasteryUnitUI)

using Mastery::MasteryBase;
using enum MasteryBase::State;

void UserInfoMasteryUnitUI::Apply(const Shared<MasteryBase>& mastery, int ofStep, bool isLocked) {
    masteryBase = mastery;
    step = ofStep;
    isLock = isLocked;
    Refresh();
}

void UserInfoMasteryUnitUI::Refresh() {
    constexpr int notLearned = 929303;
    auto state = masteryBase->state();
    UIUtil::SetText(text_title, masteryBase->title());
    if (state == Zero)
        UIUtil::SetText(text_Level, notLearned);
    else
        UIUtil::SetText(text_Level, masteryBase->levelString());
    UIUtil::SetActive(sprite_Learning, state == Learning);
    UIUtil::SetActive(sprite_Master, state == Master);
}

bool UserInfoMasteryUnitUI::OnPointerDown(const Pointer&) {
    using namespace Mastery::Define;
    isMute = false;
    LongTouchUI::Active(*rectTransform(), MASTERY_DESCRIPTION_TOOLTIP_POP_TIME, MASTERY_DESCRIPTION_TOOLTIP_POP_DELAY,
                        false);
    CallLater(&UserInfoMasteryUnitUI::ActvieDescription,
              MASTERY_DESCRIPTION_TOOLTIP_POP_TIME + MASTERY_DESCRIPTION_TOOLTIP_POP_DELAY);
    return true;
}

bool UserInfoMasteryUnitUI::OnPointerUp(const Pointer&) {
    LongTouchUI::Inactive();
    CancelCalls();
    if (isMute) object().GetAbove<UserInfoMasteryUI>()->HideDescription();
    return true;
}

bool UserInfoMasteryUnitUI::OnPointerClick(const Pointer&) {
    if (!isMute) OnInteractAttribute();
    return true;
}

void UserInfoMasteryUnitUI::ActvieDescription() {
    LongTouchUI::Inactive();
    isMute = true;
    object().GetAbove<UserInfoMasteryUI>()->ShowDescription(*masteryBase, *rectTransform());
}

void UserInfoMasteryUnitUI::OnInteractAttribute() {
    constexpr int openBefore = 929308, highest = 929305;
    if (isLock && step > 1)
        MessageBoxUI::Open(MsgType::Ok, Manage::Utility::GetStringFormat(openBefore, step - 1));
    else if (masteryBase->state() == Master)
        MessageBoxUI::Open(MsgType::Ok, Manage::Utility::GetStringFormat(highest, masteryBase->title()));
    else
        AskLevelUp();
}

void UserInfoMasteryUnitUI::AskLevelUp() {
    constexpr int learn = 929296, learnMore = 929297;
    int points = masteryBase->nextLevelRequiredPoint();
    auto question = masteryBase->state() == Zero
                        ? Manage::Utility::GetStringFormat(learn, masteryBase->title(), points)
                        : Manage::Utility::GetStringFormat(learnMore, masteryBase->title(), masteryBase->levelString(),
                                                           masteryBase->nextLevelString(), points);
    MessageBoxUI::Open(MsgType::OkCancel, question, Bind(this, [this](MsgID answer) {
                           if (answer == MsgID::Ok && UserInfo::Inst().masteryMgr.TryLevelUp(*masteryBase))
                               Net::GProtocol::OnSend_R_ACCOUNT_MASTERY_LEVELUP(0, masteryBase->listData->TID,
                                                                                masteryBase->level);
                       }));
}
