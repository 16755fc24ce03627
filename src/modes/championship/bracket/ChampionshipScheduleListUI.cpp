/*
 * Fills a board round by round. The list picks the first round and counts up through its columns,
 * and the final gets the number after the last column, so the number of columns in the layout
 * decides which round the final shows. Columns and final look up their own matches through
 * MatchesOf, and a match that isn't in the schedule reaches its box as null.
 */
#include "modes/championship/bracket/ChampionshipScheduleListUI.h"

#include "facts/championship/ChampionshipUtility.h"
#include "modes/championship/bracket/ChampionshipScheduleMatchUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipBracket.h"
#include "texts/ChampionshipScene.h"
#include "texts/DashBoard.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipScheduleRoundUI)
COMPONENT(ChampionshipScheduleFinalUI)
COMPONENT(ChampionshipScheduleListUI)

using Championship::ChampionshipData;
using namespace Championship::Utility;

namespace {
// Returns a vector of its own, which the caller may resize without changing the schedule. A round
// that isn't there gives an empty one.
std::vector<Shared<Championship::RoundMatch>> MatchesOf(const ChampionshipData& data, int roundNo, int divisionNo) {
    auto round = data.schedule.Find(roundNo);
    if (!round) return {};
    return data.roomInfo->isDivision() ? round->GetDivisionMatches(divisionNo) : round->matches;
}
}  // namespace

void ChampionshipScheduleRoundUI::Apply(const ChampionshipData& data, int roundNo, int divisionNo) {
    auto matches = MatchesOf(data, roundNo, divisionNo);
    const Championship::RoomInfo& room = *data.roomInfo;
    UIUtil::SetText(label_Title, GetRoundName(GetCurrRoundof(roundNo, room.totalRoundNo), room.isDivision()));
    // Three matches in a column of four boxes leave a null for the last box; matches beyond the
    // boxes are cut off.
    matches.resize(ui_Matches.size());  // what isn't known stays empty
    for (size_t i = 0; i < matches.size(); ++i) ui_Matches[i]->Apply(data, matches[i]);
}

void ChampionshipScheduleFinalUI::Apply(const ChampionshipData& data, int roundNo, int divisionNo) {
    const bool isGroup = divisionNo > 0;
    auto matches = MatchesOf(data, roundNo, divisionNo);
    auto match = matches.empty() ? Shared<Championship::RoundMatch>() : matches.front();
    UIUtil::SetText(label_Title, isGroup ? Texts::wordGroupFinal : Texts::wordTheFinal);
    ui_FinalMatch->Apply(data, match);
    const bool isOver = match && match->isMatchEnd();
    go_Winner->SetActive(isOver);
    const bool wasDrawn = isOver && match->drawType != Championship::DrawRecType::None;
    UIUtil::SetActive(label_Draw, wasDrawn);
    // The winner's label keeps its old text here, as go_Winner has just been hidden.
    if (!isOver) return;
    constexpr int first = Texts::moreHomeRuns;
    // The texts are in the order of the draw types, from HR on: HR itself gives the first, the
    // type after it the second.
    if (wasDrawn) UIUtil::SetText(label_Draw, first + +match->drawType - +Championship::DrawRecType::HR);
    auto winner = data.userList.FindBySeedNo(match->winSeedNo);
    // A winner who isn't in the user list is named by his seed, such as noname5.
    UIUtil::SetText(label_Winner, isGroup ? Texts::winnerOfGroup : Texts::winsTheCup,
                    winner ? winner->accountName : Format("noname{0}", match->winSeedNo));
}

void ChampionshipScheduleListUI::Apply(const ChampionshipData& data, int divisionNo) {
    constexpr int roundsOfWinners = 3;
    const Championship::RoomInfo& room = *data.roomInfo;
    // The winners' board shows the last three rounds. With 64 teams there are six, so it starts at
    // 6 - 3 + 1 = 4, where eight teams are left.
    int roundNo = room.isDivision() && divisionNo < 1 ? room.totalRoundNo - roundsOfWinners + 1 : 1;
    for (auto& column : ui_Rounds) column->Apply(data, roundNo++, divisionNo);
    ui_Final->Apply(data, roundNo, divisionNo);
}
