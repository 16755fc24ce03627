#include "protocol/championship/Teams.h"

#include "net/Request.h"
#include "protocol/championship/ChampionshipRecords.h"

namespace Net::GProtocol {
Result OnSend_R_CHAMP_USER_LINEUP_INFO(int accountID) { return Request(R_CHAMP_USER_LINEUP_INFO{accountID}); }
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
}  // namespace Net::GProtocol
