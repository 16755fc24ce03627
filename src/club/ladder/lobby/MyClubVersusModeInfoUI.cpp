#include "club/ladder/lobby/MyClubVersusModeInfoUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "club/ladder/records/RecordRanks.h"
#include "facts/club/MyClubManager.h"
#include "facts/ladder/MyClubVersusKindInningTBL.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/PageSnap.h"
#include "runtime/ui/Text.h"
#include "texts/Club.h"
#include "texts/Ladders.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(VersusRankingLineUI)
COMPONENT(MyClubVersusModeInfoUI)

void VersusRankingLineUI::Apply(int ranking, std::string_view name, std::string_view value, std::string_view club) {
    UIUtil::SetText(text_RankingNum, "{0}", ranking);
    if (name.empty())
        UIUtil::SetText(text_UserName, Texts::nobodyYet);
    else
        UIUtil::SetText(text_UserName, name);
    UIUtil::SetText(text_Count, value);
    UIUtil::SetText(text_Club, club);
}

void MyClubVersusModeInfoUI::Apply(const MyClub::LadderInfo& ladder, bool placement) {
    ladderInfo = &ladder;
    isPlacement = placement;
    UIUtil::SetButtonName(button_Ready, ladder.isContinue ? Texts::goOnWithMatch : Texts::playBall);
    UIUtil::SetActive(text_HighlightDesc, !ladder.isAction());
    UIUtil::SetActive(group_Innings, ladder.isAction());
    // Placement matches have the second length; else the first is chosen.
    size_t used = 0;
    for (auto& row : MyClubVersusKindInningTBL::GetDatas())
        if (row.type == +ladder.type && row.isOn && used < ui_Innings.size())
            UIUtil::SetButtonName(ui_Innings[used++], row.stringID);
    for (size_t i = 0; i < ui_Innings.size(); ++i) UIUtil::SetActive(ui_Innings[i], i < used && (!placement || i == 1));
    if (used > 1) ui_Innings[placement ? 1 : 0]->SetOn(true);
    ShowStanding();
    ShowPages();
}

void MyClubVersusModeInfoUI::HideStart() {
    UIUtil::SetActive(button_Ready, false);
    UIUtil::SetActive(group_Innings, false);
    UIUtil::SetActive(text_HighlightDesc, false);
}

void MyClubVersusModeInfoUI::ShowStanding() {
    auto& placed = DataCenter::Inst::myClubMgr->placementMatchRec;
    UIUtil::SetActive(group_MainPage, !isPlacement);
    UIUtil::SetActive(group_PlacementPage, isPlacement);
    UIUtil::SetText(text_PlacementInfo, Texts::playedOfAll, placed.GetCurrRound(ladderInfo->type), placed.maxCount());
    UIUtil::SetText(text_Grade, MyClub::Utility::GetLadderGradeName(*ladderInfo));
    UIUtil::SetText(text_Point, Texts::soManyPoints, ladderInfo->curRank.winPoint);
    if (ladderInfo->curRank.rank < 1)
        UIUtil::SetText(text_Rank, Texts::noRank);
    else
        UIUtil::SetText(text_Rank, Texts::placeWithCommas, ladderInfo->curRank.rank);
    MyClub::Utility::SetLadderGradeIcon(ladderInfo->curRank.grade, image_Grade);
}

void MyClubVersusModeInfoUI::ShowPages() {
    auto& club = *DataCenter::Inst::myClubMgr;
    auto& record = ladderInfo->record;
    auto& best =
        ladderInfo->isAction() ? club.briefLadderInfo.lstActionRankInfo : club.briefLadderInfo.lstHighlightRankInfo;
    for (size_t i = 0; i < userRankingUIs.size(); ++i)
        userRankingUIs[i]->Apply(int(i) + 1, i < best.size() ? best[i].userName : "",
                                 i < best.size() ? Manage::Utility::GetNumberString(best[i].point) : "");
    UIUtil::SetText(text_TeamRecord, Texts::wonDrawnLostOnLadder, record.winCount, record.drawCount, record.loseCount);
    ShowLeaders(pitcherRankingUIs,
                MyClub::Utility::GetRecordRank(record.playerSeasonRecord, UnitEnum::PlayerRecord::P_ERA));
    ShowLeaders(batterRankingUIs,
                MyClub::Utility::GetRecordRank(record.playerSeasonRecord, UnitEnum::PlayerRecord::B_AVG));
    ShowLeaders(pitcherWinningRankingUIs, MyClub::Utility::ToLeaders(pitcherWins));
    ShowLeaders(homerunRankingUIs, MyClub::Utility::ToLeaders(homeruns));
    for (auto& page : exceptionPagesInPlacement) UIUtil::SetActive(page, !isPlacement);
    recordScrollSnap->Measure();
}

void MyClubVersusModeInfoUI::ShowLeaders(const Lines& lines, const std::vector<MyClub::Season::Leader>& leaders) {
    int ranking = 0;
    for (size_t i = 0; i < lines.size(); ++i) {
        if (i >= leaders.size() || !leaders[i].player) {
            lines[i]->Apply(++ranking, "", "");
            continue;
        }
        const auto& leader = leaders[i];
        ranking = leader.ranking;
        lines[i]->Apply(ranking, Manage::Utility::GetPlayerYearNameText(leader.player->cardTID()), leader.value,
                        leader.owner);
    }
}

// The first page is about the clubs; in the placement phase what follows is about the best players.
void MyClubVersusModeInfoUI::OnClickRecord() {
    constexpr int lastTab = 5;
    const int page = recordScrollSnap->Page();
    if (page == 0)
        onClickRank(ladderInfo->type);
    else
        onClickRecord(isPlacement && page <= 2 ? lastTab : std::min(page + 1, lastTab));
}
