#include "protocol/championship/Matches.h"

#include "net/Request.h"
#include "protocol/packets/TournamentPackets.h"

namespace Net::GProtocol {
Result OnSend_R_CHAMP_MATCH_START(bool isReady) { return Request(R_CHAMP_MATCH_START{isReady}); }
Result OnSend_R_CHAMP_MATCH_CONTINUE() { return Request(R_CHAMP_MATCH_CONTINUE()); }
Result OnSend_N_CHAMP_SCENE_OUT() { return Send(N_CHAMP_SCENE_OUT()); }
}  // namespace Net::GProtocol
