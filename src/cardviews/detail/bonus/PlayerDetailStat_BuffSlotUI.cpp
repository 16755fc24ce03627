/*
 * Fills a slot with a growth count, or with a coach or item that has a timer. Apply settles the
 * type, the timer and isExpire first, since the methods that write the text and OnFrame depend on
 * them. From then on OnFrame watches a running timer, redraws the text when its step changes and
 * reports the end through onExpire.
 */
#include "cardviews/detail/bonus/PlayerDetailStat_BuffSlotUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/club/coach/CoachTables.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "texts/CardBonuses.h"
#include "texts/CardDetail.h"
#include "ui/UIUtil.h"
#include "ui/pictures/IconUtility.h"
#include "ui/style/UILabel.h"

COMPONENT(PlayerDetailStat_BuffSlotUI)

namespace {
std::string CoachName(int kindTID) {
    auto coach = MyClubHeadCoachKindTBL::GetData(kindTID);
    return coach ? coach->name : "";
}

// Only the last minute is told in seconds.
int64_t StepOf(const ExpireTimer& timer) {
    // Steps are whole minutes down to 60 seconds: 125 gives 120, while 59 stays 59.
    const auto seconds = int64_t(timer.totalSeconds());
    return seconds < 60 ? seconds : seconds / 60 * 60;
}
}  // namespace

void PlayerDetailStat_BuffSlotUI::Apply(Type newType, int value, ExpireTimer end) {
    // In the order of Type, whose None is -1, so Training is index 0.
    constexpr int names[] = {Texts::bonusOfTraining,  Texts::bonusOfSkills,  Texts::bonusOfEnhancement,
                             Texts::bonusOfHeadCoach, Texts::bonusOfUniform, Texts::bonusOfPatch};
    type = newType;
    expireTimer = end;
    // Starting out as expired keeps OnFrame idle for empty slots, for growth and for timers
    // already over, so none of them reports an end.
    isExpire = value < 1 || !isTimed() || end.isExpire();
    SetUsable(value >= 1);
    if (type != Type::None) UIUtil::SetText(text_Name, names[+type]);
    // These two undo what ShowGrowth left behind when the slot is filled again.
    UIUtil::SetActive(img_Desc, false);
    UIUtil::SetActive(text_Desc, true);
    if (!isUsable()) return ShowEmpty();
    if (!isTimed()) return ShowGrowth(value);
    optionName = type == Type::HeadCoach ? CoachName(value) : Manage::Utility::GetItemName(value);
    ShowTimeLeft();
}

void PlayerDetailStat_BuffSlotUI::ShowGrowth(int count) {
    if (type == Type::Training) return UIUtil::SetText(text_Desc, Texts::timesTrained, count);
    UIUtil::SetActive(text_Desc, false);
    UIUtil::SetActive(text_Tag, type == Type::Enhance);
    UIUtil::SetText(text_Tag, Texts::enhancedTo, count);
    UIUtil::SetActive(img_Desc, true);
    UIUtil::SetImage(img_Desc, UIUtil::GetAtlas("PlayerCard"),
                     Format(type == Type::Attribute ? "C_L_ICON_SKILL_00{0}" : "C_L_R_TAG_00{0}", count));
}

void PlayerDetailStat_BuffSlotUI::ShowEmpty() {
    if (type == Type::Training || type == Type::Enhance) return UIUtil::SetText(text_Desc, "-");
    UIUtil::SetText(text_Desc, type == Type::Attribute   ? Texts::noSkills
                               : type == Type::HeadCoach ? Texts::nobodyHired
                                                         : Texts::noneWorn);
}

void PlayerDetailStat_BuffSlotUI::ShowTimeLeft() {
    shownStep = StepOf(expireTimer);
    const bool isCoach = type == Type::HeadCoach;
    // A coach or item can still be set when its time is over; the branches below then show the
    // coach's contract as ended and the item by its name alone.
    if (!expireTimer.isExpire())
        UIUtil::SetText(text_Desc, isCoach ? Texts::coachAndTimeLeft : Texts::itemAndTimeLeft, optionName,
                        Manage::Utility::ToTimerString(expireTimer, true));
    else if (isCoach)
        UIUtil::SetText(text_Desc, Texts::coachAndTimeLeft, optionName,
                        Manage::Utility::GetString(Texts::coachContractOver));
    else
        UIUtil::SetText(text_Desc, optionName);  // an item that is still worn without time left lasts
}

void PlayerDetailStat_BuffSlotUI::OnFrame() {
    if (isExpire) return;
    isExpire = expireTimer.isExpire();
    // The end forces a redraw even if the step is unchanged, because the text switches to its
    // other form.
    if (isExpire || StepOf(expireTimer) != shownStep) ShowTimeLeft();
    // isExpire is already set here, so the next frame returns at the top unless the slot is
    // applied anew.
    if (isExpire) onExpire(+type);
}
