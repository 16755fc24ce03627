#pragma once
#include <string>

#include "facts/today/LiveMatches.h"
#include "runtime/object/Ref.h"

class ExpireTimer;
class Image;
class Text;

// The clubs and players of the real league, as the game knows them.
namespace TodayModeUtility {
int GetTeamTIDByTeamGroupTID(int teamGroupTID);  // its team of the season that is played
int GetLivePlayerTIDtoCardTID(int playerTID);    // 0 for a person without a card of that season

// Fills what the league hasn't told of both lineups of that game with those who usually play.
void VerifyLiveLineup(const std::string& gameKey);
int GetTempStartPitcherTID(int teamTID);  // the card of who usually starts

// What the screens of the mode show alike. A part stays as it is where a row is missing.
void SetTeamName(const Ref<Text>& label, int teamTID);
void SetTeamEmblem64(const Ref<Image>& image, int teamTID);
void SetTeamEmblem430(const Ref<Image>& image, int teamTID);
void SetStartPitcherText(const Ref<Text>& label, int cardTID);
void SetMatchTime(const Ref<Text>& label, const Today::MatchInfo& match);  // where and when
void SetTimeStatus(const Ref<Text>& label, Today::LiveMatchStatus status);
void SetRemainTime(const Ref<Text>& label, const ExpireTimer& expiry);
void SetWDLImage(const Ref<Image>& image, int type);  // 1 a win, 2 a loss, 3 a draw; others hide it
}  // namespace TodayModeUtility
