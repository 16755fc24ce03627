#include "club/ladder/ranks/RankRows.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "club/ladder/LadderRewards.h"
#include "club/lineup/LineupView.h"
#include "facts/challenge/ChallengeUtility.h"
#include "facts/ladder/MyClubVersusGradePointTBL.h"
#include "facts/ladder/MyClubVersusGroupTBL.h"
#include "facts/ladder/WeeklyResultTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(MyClubVersusUserRankListItemUI)
COMPONENT(MyClubVersusGradeListItemUI)

using MyClub::LadderRankType;

std::string MyClubVersusUserRankListItemUI::ValueText(LadderRankType rankType, int value) {
    const int text = rankType == LadderRankType::Point        ? Texts::countOfPoints
                     : rankType == LadderRankType::Successive ? Texts::winsInARowOnLadder
                                                              : Texts::timesOnLadder;
    return Manage::Utility::GetStringFormat(text, Manage::Utility::GetMoneyText(value));
}

void MyClubVersusUserRankListItemUI::Apply(int index, MyClub::LadderType type, LadderRankType rankType,
                                           const MyClub::LadderUserRank::User& user) {
    constexpr const char* badges[] = {"MC_BADGE_001", "MC_BADGE_002", "MC_BADGE_003"};
    const bool hasBadge = user.rank >= 1 && size_t(user.rank) <= std::size(badges);
    accountID = user.userKey;
    UIUtil::SetText(text_Name, user.name);
    UIUtil::SetText(text_Point, ValueText(rankType, user.winPoint));
    UIUtil::SetActive(image_Rank, hasBadge);
    UIUtil::SetActive(text_Rank, !hasBadge);
    if (hasBadge) UIUtil::SetImage(image_Rank, MyClub::Utility::GetMyClubAtlas(), badges[user.rank - 1]);
    UIUtil::SetText(text_Rank, "{0:n0}", user.rank);
    UIUtil::SetImage(image_Emblem, Manage::Emblem::Utility::GetUserEmblem(user.emblem));
    UIUtil::SetActive(image_Mark, Challenge::IsRanker(accountID));
    auto prize = MyClubVersusWeeklyResultRankTBL::GetData(+type, rankType, user.rank);
    MyClub::Utility::ShowLadderReward(prize ? &prize->item : nullptr, uiReward, toolTipRc);
    UIUtil::SetActive(go_Stripe, index % 2 == 1);
    UIUtil::SetActive(group_My, accountID == UserInfo::Inst().accountID());
}

void MyClubVersusUserRankListItemUI::OnClickLineup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    MyClub::ViewLineup(accountID);
}

void MyClubVersusGradeListItemUI::Apply_Grade(int index, bool isMy, const MyClubVersusWeeklyResultGradeData& prize) {
    auto group = MyClubVersusGroupTBL::GetData(prize.grade);
    UIUtil::SetText(text_Rank, MyClub::Utility::GetLadderGradeName(prize.grade));
    if (group)
        UIUtil::SetText(text_Desc, group->descTID, MyClubVersusGradePointTBL::PointsFor(prize.type, prize.grade));
    MyClub::Utility::SetLadderGradeIcon(prize.grade, image_Grade);
    MyClub::Utility::ShowLadderReward(&prize.item, uiReward, toolTipRc);
    UIUtil::SetActive(go_Stripe, index % 2 == 1);
    UIUtil::SetActive(group_My, isMy);
}
