/*
 * Fills three pages of the short record: the club with its two ladders, the championship and the
 * achievements. The pages hold no figures of their own but read the shared dashboard manager,
 * which must be filled before Apply. An account with a rank gets its points and rank, and one
 * without gets texts chosen by whose it is and whether it has a club.
 */
#include "lobby/profile/UserSimpleRecordPages.h"

#include "foundation/app/DataCenter.h"
#include "lobby/dashboard/DashBoardManager.h"
#include "lobby/profile/UserInfoSimpleRecordListItemUI.h"
#include "lobby/profile/DiamondGaugeUI.h"
#include "missions/AchievementTables.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"

COMPONENT(UserSimpleRecordMyClubPageUI)
COMPONENT(UserSimpleRecordChampionshipPageUI)
COMPONENT(UserSimpleRecordAchievementPageUI)

namespace {
const DashBoardManager& Board() { return *DataCenter::Inst::dashboardMgr; }

// What a ladder says of an account without a rank, by whose it is and whether it has a club.
struct Unranked {
    // These four go below the title; the two after them go at the right.
    int myNoClub, myClub, noClub, club;
    int mine, others;

    // For the action ladder, another player without a club gets noClub, 929187.
    int Text(const DashBoardManager::Account& account) const {
        if (account.isMine()) return account.isMyClubCreate ? myClub : myNoClub;
        return account.isMyClubCreate ? club : noClub;
    }
};
// Filled by position in the order of the fields. All are plain ints, so the compiler won't notice
// two that are swapped.
constexpr Unranked action{929171, 929172, 929187, 929192, 929213, 929242};
constexpr Unranked highlights{929231, 929233, 929232, 929234, 929235, 929243};

void ApplyLadder(UserInfoSimpleRecordListItemUI& row, const MyClub::VersusInfo& ladder, const Unranked& unranked) {
    constexpr int points = 929116;
    auto& account = Board().account;
    // Ranks start at 1, and anything lower counts as unranked.
    if (ladder.curRank.rank > 0) {
        row.ApplyBottom(points, ladder.curRank.winPoint);
        return row.ApplyRight_Number(ladder.curRank.rank);
    }
    row.ApplyBottom(unranked.Text(account));
    row.ApplyRight_State(account.isMine() ? unranked.mine : unranked.others);
}
}  // namespace

void UserSimpleRecordMyClubPageUI::Apply() {
    ApplyClub();
    ApplyLadder(*actionUI, Board().versus.action, action);
    ApplyLadder(*highlight, Board().versus.highlight, highlights);
}

void UserSimpleRecordMyClubPageUI::ApplyClub() {
    constexpr int overall = 929209, noClub = 929187, mine = 929212, others = 929244;
    auto& account = Board().account;
    // Without a club the text below is the same for the player and for others; only the one at the
    // right tells them apart.
    myClubUI->ApplyBottom(account.isMyClubCreate ? overall : noClub);
    if (account.isMyClubCreate)
        myClubUI->ApplyRight_Number(account.myClubOverall);
    else
        myClubUI->ApplyRight_State(account.isMine() ? mine : others);
}

void UserSimpleRecordChampionshipPageUI::Apply() {
    constexpr int preliminary = 929245;
    auto& championship = Board().championShipInfo;
    bool isOfficial = championship.officialIndex >= 1;
    UIUtil::SetActive(recordUI, isOfficial);
    UIUtil::SetActive(emptyUI, !isOfficial);
    // The hidden line isn't filled, so it keeps its former text until there is an official index
    // again.
    if (!isOfficial) return;
    recordUI->ApplyBottom(preliminary, championship.preliminaryRankPoint);
    recordUI->ApplyRight_Number(championship.preliminaryRank);
}

void UserSimpleRecordAchievementPageUI::Apply() {
    constexpr int completed = 929239;
    int done = Board().account.achievementCompleteCount, all = int(AchievementTBL::GetDatas().size());
    UIUtil::SetText(text_CurrValue, completed, done);
    // Divided as floats, since 30 of 120 in ints would give 0 and not 0.25. An empty table gives 0
    // without a division by zero. The gauge is optional.
    if (gauge) gauge->Apply(all ? float(done) / float(all) : 0, true);
}
