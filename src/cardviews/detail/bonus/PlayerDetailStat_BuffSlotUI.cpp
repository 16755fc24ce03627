#include "cardviews/detail/bonus/PlayerDetailStat_BuffSlotUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/club/coach/CoachTables.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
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
    const auto seconds = int64_t(timer.totalSeconds());
    return seconds < 60 ? seconds : seconds / 60 * 60;
}
}  // namespace

void PlayerDetailStat_BuffSlotUI::Apply(Type newType, int value, ExpireTimer end) {
    constexpr int names[] = {931112, 931113, 931311, 931114, 931115, 931116};
    type = newType;
    expireTimer = end;
    isExpire = value < 1 || !isTimed() || end.isExpire();
    SetUsable(value >= 1);
    if (type != Type::None) UIUtil::SetText(text_Name, names[+type]);
    UIUtil::SetActive(img_Desc, false);
    UIUtil::SetActive(text_Desc, true);
    if (!isUsable()) return ShowEmpty();
    if (!isTimed()) return ShowGrowth(value);
    optionName = type == Type::HeadCoach ? CoachName(value) : Manage::Utility::GetItemName(value);
    ShowTimeLeft();
}

void PlayerDetailStat_BuffSlotUI::ShowGrowth(int count) {
    constexpr int timesTrained = 833030, enhancedTo = 931309;
    if (type == Type::Training) return UIUtil::SetText(text_Desc, timesTrained, count);
    UIUtil::SetActive(text_Desc, false);
    UIUtil::SetActive(text_Tag, type == Type::Enhance);
    UIUtil::SetText(text_Tag, enhancedTo, count);
    UIUtil::SetActive(img_Desc, true);
    UIUtil::SetImage(img_Desc, UIUtil::GetAtlas("PlayerCard"),
                     Format(type == Type::Attribute ? "C_L_ICON_SKILL_00{0}" : "C_L_R_TAG_00{0}", count));
}

void PlayerDetailStat_BuffSlotUI::ShowEmpty() {
    constexpr int noSkills = 931121, noCoach = 931122, nothingWorn = 931123;
    if (type == Type::Training || type == Type::Enhance) return UIUtil::SetText(text_Desc, "-");
    UIUtil::SetText(text_Desc, type == Type::Attribute ? noSkills : type == Type::HeadCoach ? noCoach : nothingWorn);
}

void PlayerDetailStat_BuffSlotUI::ShowTimeLeft() {
    constexpr int coachAndTime = 931119, itemAndTime = 931120, contractOver = 931268;
    shownStep = StepOf(expireTimer);
    const bool isCoach = type == Type::HeadCoach;
    if (!expireTimer.isExpire())
        UIUtil::SetText(text_Desc, isCoach ? coachAndTime : itemAndTime, optionName,
                        Manage::Utility::ToTimerString(expireTimer, true));
    else if (isCoach)
        UIUtil::SetText(text_Desc, coachAndTime, optionName, Manage::Utility::GetString(contractOver));
    else
        UIUtil::SetText(text_Desc, optionName);  // an item that is still worn without time left lasts
}

void PlayerDetailStat_BuffSlotUI::OnFrame() {
    if (isExpire) return;
    isExpire = expireTimer.isExpire();
    if (isExpire || StepOf(expireTimer) != shownStep) ShowTimeLeft();
    if (isExpire) onExpire(+type);
}
