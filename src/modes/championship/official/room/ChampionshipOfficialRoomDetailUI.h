#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "facts/championship/data/ChampionshipSchedule.h"
#include "ui/UIBase.h"

class ChampionshipCustomRoomInfoUI;
class ChampionshipWinnerRewardUI;
class Text;

// The official championship that the player is in, beside what happens there: what it is like, how he stands in its
// tryouts or tournament, and what its winner gets.
class ChampionshipOfficialRoomDetailUI : public UIBase {
public:
    void Apply(const Shared<Championship::RoomInfo>& room, const Championship::User& user,
               const Shared<Championship::RoundMatch>& userMatch);  // none in the tryouts

private:
    void ApplyTryout(const Championship::RoomInfo& room, const Championship::User& user);
    void ApplyTournament(const Championship::RoomInfo& room, const Championship::User& user,
                         const Shared<Championship::RoundMatch>& userMatch);

    Ref<ChampionshipCustomRoomInfoUI> ui_RoomInfo;
    Ref<Text> label_MemberCount;
    Ref<SceneObject> rt_Tryout, rt_Tournament;
    Ref<Text> label_TotalRoundOf, label_UserRank, label_BaseRank, label_UserPoint;
    Ref<Text> label_CurrRoundOf, label_MatchResult, label_PlayTime;
    Ref<ChampionshipWinnerRewardUI> ui_Reward;

    FIELDS(UIBase, ui_RoomInfo, label_MemberCount, rt_Tryout, rt_Tournament, label_TotalRoundOf, label_UserRank,
           label_BaseRank, label_UserPoint, label_CurrRoundOf, label_MatchResult, label_PlayTime, ui_Reward)
};
