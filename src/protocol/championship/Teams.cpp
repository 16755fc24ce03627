#include "protocol/championship/Teams.h"

#include "facts/decks/TeamDeckUtility.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/championship/ChampionshipRecords.h"

namespace Net::GProtocol {
Result OnSend_R_CHAMP_LINEUP_UPDATE(int teamTID, const Shared<Roster>& roster) {
    return Request(R_CHAMP_LINEUP_UPDATE{teamTID, LineupOf(roster)});
}

template <class Swap>
static Result AskToSwap(const Shared<PlayerBase>& src, const Shared<PlayerBase>& dst) {
    if (!src || !dst) return Result::Failed();
    return Request(Swap{{src->cardTID(), dst->cardTID(), uint8_t(src->position()), uint8_t(dst->position()),
                         uint8_t(src->slotIndex()), uint8_t(dst->slotIndex())}});
}
Result OnSend_R_CHAMP_LINEUP_POSITION_SWAP(const Shared<PlayerBase>& src, const Shared<PlayerBase>& dst) {
    return AskToSwap<R_CHAMP_LINEUP_POSITION_SWAP>(src, dst);
}
Result OnSend_R_CHAMP_LINEUP_SWAP(const Shared<PlayerBase>& src, const Shared<PlayerBase>& dst) {
    return AskToSwap<R_CHAMP_LINEUP_SWAP>(src, dst);
}

namespace {
constexpr uint16_t unknownCard = 1002;
enum SwapFault : uint16_t { refused = 1, cardMissing, sourceDiffers, targetDiffers };

// Whether the cards stand where the service has put them.
template <class Place>
Result CompareSwap(Result result, const Roster& roster, const CHAMP_SWAP& told, int src, int dst, Place placeOf) {
    auto source = roster.FindCardByTID(told.srcTID, RosterType::Lineup);
    auto target = roster.FindCardByTID(told.dstTID, RosterType::Lineup);
    if (!source || !target)
        result.SetClientResult(cardMissing);
    else if (placeOf(*source) != src)
        result.SetClientResult(sourceDiffers);
    else if (placeOf(*target) != dst)
        result.SetClientResult(targetDiffers);
    return result;
}
}  // namespace

Shared<Championship::Team> TakeTeam(const A_CHAMP_USER_LINEUP_INFO& told) {
    auto team = MakeShared<Championship::Team>();
    if (!ReadTeam(told.team, *team)) {
        DataGlobalProtocol::OrShowFailure({"R_CHAMP_USER_LINEUP_INFO", unknownCard});
        return {};
    }
    team->teamDeckManager = MakeShared<TeamDeckManager>();
    team->teamDeckManager->Initialize({}, team->teamRoster->GetMainRosterPlayers(), TeamDeckUtility::onDeckLost());
    team->teamDeckManager->PacketToData(told.teamDecks);
    team->SetBuffs();
    if (ToUser(told.member).isUser()) ChangedCups().teamInfo = team;
    return team;
}

// Nobody is left with half a team.
Result OnRecv_A_CHAMP_LINEUP_UPDATE(PacketRead& packet) {
    A_CHAMP_LINEUP_UPDATE answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    Championship::Team changed;
    if (!ReadTeam(answer.team, changed)) return {"R_CHAMP_LINEUP_UPDATE", unknownCard};
    ChangedCups().teamInfo->Renew(std::move(changed));
    return result;
}

Result OnRecv_A_CHAMP_LINEUP_POSITION_SWAP(PacketRead& packet) {
    A_CHAMP_LINEUP_POSITION_SWAP told;
    auto result = AnswerIfAsked(packet, told);
    if (!result.isOK()) return result;
    Roster& roster = *ChangedCups().teamInfo->teamRoster;
    if (!roster.SwapPositionByTID(told.srcTID, told.dstTID)) {
        result.SetClientResult(refused);
        return result;
    }
    return CompareSwap(result, roster, told, told.srcPosition, told.dstPosition,
                       [](const PlayerBase& card) { return +card.position(); });
}

// The bonuses depend on who plays.
Result OnRecv_A_CHAMP_LINEUP_SWAP(PacketRead& packet) {
    A_CHAMP_LINEUP_SWAP told;
    auto result = AnswerIfAsked(packet, told);
    if (!result.isOK()) return result;
    Championship::Team& team = *ChangedCups().teamInfo;
    team.ResetBuffs();
    if (team.teamRoster->SwapPlayerByTID(told.srcTID, RosterType::Lineup, told.dstTID, RosterType::Lineup))
        result = CompareSwap(result, *team.teamRoster, told, told.srcSlot, told.dstSlot,
                             [](const PlayerBase& card) { return card.slotIndex(); });
    else
        result.SetClientResult(refused);
    team.SetBuffs();
    return result;
}
}  // namespace Net::GProtocol
