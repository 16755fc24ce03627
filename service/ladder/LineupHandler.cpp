#include "cards/tables/TeamListTBL.h"
#include "protocol/packets/LadderRecordPackets.h"
#include "service/account/Experience.h"
#include "service/club/Club.h"
#include "service/ladder/Entrant.h"
#include "service/ladder/Rankings.h"
#include "service/ladder/Records.h"
#include "service/ladder/Settlement.h"
#include "service/neighbours/NeighbourClubs.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"
#include "service/shop/Items.h"

namespace Service::Ladder {
namespace {
using Answer = Net::A_VERSUS_USER_LINEUP;

void Show(const std::vector<Cards::Owned>& lineup, Answer& answer) {
    for (auto& card : lineup) {
        const auto told = card.ToPacket();
        answer.cards.push_back({told.cardUID, told.cardTID, told.conditionTID, told.conditionSteps, told.trainingCount,
                                told.enhanceCount, told.trainingStats, told.skillTIDs});
        answer.lineup.push_back({card.uid, uint8_t(card.place.position), uint8_t(card.place.slot)});
    }
}

void ShowNeighbour(Store& store, int account, Answer& answer) {
    const auto club = Neighbours::ClubOf(store, account);
    Show(club.lineup, answer);
    for (auto& member : club.staff) answer.staff.push_back({member.kind, member.TID, member.grade});
    for (auto& deck : club.decks) answer.teamDecks.push_back({deck.slotNumber, true, deck.deckTID});
}

void ShowClub(Session& player, Answer& answer) {
    Show(Cards::In(player, RosterType::Lineup), answer);
    const Net::MYCLUB_INFO club = Club::Info(player).value();
    for (auto& member : club.staff)
        if (member.expireTime > 0) answer.staff.push_back({member.kind, member.uniqueID, member.grade});
    answer.teamDecks = club.teamDecks;
    auto show = [&](int itemUID, int& itemTID, int& effectTID) {
        if (!itemUID) return;
        const Items::Owned item = Items::Find(player, itemUID);
        itemTID = item.tid;
        effectTID = item.effectTID;
    };
    show(club.uniformUID, answer.uniformTID, answer.uniformEffTID);
    show(club.patchUID, answer.patchTID, answer.patchEffTID);
}

void ShowLadder(Session& player, int account, LadderType ladder, const Season& season, Answer& answer) {
    const Standing standing = StandingOf(player, account, ladder, season);
    if (!standing.games() && !standing.points) return;
    answer.ladders.push_back({.ladderType = uint8_t(ladder),
                              .winCount = standing.win,
                              .drawCount = standing.draw,
                              .loseCount = standing.lose,
                              .winPoint = standing.points,
                              .streakCount = standing.bestRow,
                              .prevRank = Settlement::LastRank(player, account, ladder)});
    for (auto& line : Records::Of(player, account, ladder, season))
        if (line.cardUID == Records::Line::wholeClub)
            (line.isPitcher ? answer.pitchers : answer.batters).push_back({uint8_t(ladder), line.counters});
}

const Handler lineup([](Session& player, const Net::R_VERSUS_USER_LINEUP& asked, Answer& answer) {
    const int account = asked.accountID;
    const Face face = FaceOf(player, account);
    if (face.name.empty()) return E_VERSUS_NOT_FOUND_USER;
    if (!face.teamTID) return E_MYCLUB_NEED_CREATE;
    answer.accountID = account;
    answer.accountName = face.name;
    answer.emblemTID = face.emblemTID;
    answer.accountExp = Experience::Of(player, account);
    answer.teamGroupTID = uint8_t(TeamListTBL::GetData(face.teamTID)->teamGroupTID);
    if (Neighbours::isOne(account))
        ShowNeighbour(player.store(), account, answer);
    else
        player.server.As(account, [&](Session& his) { ShowClub(his, answer); });
    const Season season = Now(player);
    for (LadderType ladder : ladders) ShowLadder(player, account, ladder, season, answer);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Ladder
