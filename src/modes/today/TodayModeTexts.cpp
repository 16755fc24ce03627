#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "engine/tables/StadiumTBL.h"
#include "facts/today/TodayModeUtility.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "texts/TodayPlay.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"

using namespace Manage::Utility;

void TodayModeUtility::SetTeamName(const Ref<Text>& label, int teamTID) {
    UIUtil::SetText(label, GetTeamNameFromTeamTID(teamTID, false, false));
}

void TodayModeUtility::SetTeamEmblem64(const Ref<Image>& image, int teamTID) {
    if (auto art = TeamResourceTBL::GetData(teamTID)) UIUtil::SetImage(image, GetAtlasTeamMark64(), art->emblem_64);
}

void TodayModeUtility::SetTeamEmblem430(const Ref<Image>& image, int teamTID) {
    if (auto art = TeamResourceTBL::GetData(teamTID)) UIUtil::SetImage(image, GetSpriteTeamMark430(art->emblem_430));
}

void TodayModeUtility::SetStartPitcherText(const Ref<Text>& label, int cardTID) {
    UIUtil::SetText(label, Texts::starterIs, GetPlayerNameText(cardTID));
}

void TodayModeUtility::SetMatchTime(const Ref<Text>& label, const Today::MatchInfo& match) {
    auto ground = StadiumTBL::GetData(match.stadiumTID());
    if (!ground) return;
    const DateTime start = match.matchStartTime;
    UIUtil::SetText(label, "{0} {1:D2}:{2:D2}", GetString(ground->abbrStringTID), start.hour(), start.minute());
}

void TodayModeUtility::SetTimeStatus(const Ref<Text>& label, Today::LiveMatchStatus status) {
    using enum Today::LiveMatchStatus;
    switch (status) {
        case None:
        case RestDay: return UIUtil::SetText(label, Texts::noGamesToday);
        case Predictable: return UIUtil::SetText(label, Texts::callTheWinners);
        case MatchProgress: return UIUtil::SetText(label, Texts::gamesOnCallAfterMidnight);
        case Settlement: return UIUtil::SetText(label, Texts::gamesOverNewSoon);
    }
}

void TodayModeUtility::SetRemainTime(const Ref<Text>& label, const ExpireTimer& expiry) {
    UIUtil::SetText(label, Texts::timeLeftInRoom, ToExpireTimerString(expiry));
}

void TodayModeUtility::SetWDLImage(const Ref<Image>& image, int type) {
    constexpr const char* results[] = {"S_IMG_010", "S_IMG_011", "S_IMG_025"};
    const bool isKnown = type >= 1 && type <= int(std::size(results));
    UIUtil::SetActive(image, isKnown);
    if (isKnown) UIUtil::SetImage(image, UIUtil::GetAtlas("QuickMatch"), results[type - 1]);
}
