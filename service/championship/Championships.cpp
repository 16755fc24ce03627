#include "protocol/packets/ChampionshipPackets.h"
#include "service/server/Always.h"

namespace Service {
namespace {
using namespace Net;

// Nobody has opened a championship yet.
const Handler rooms[] = {Always<R_CHAMP_JOIN, A_CHAMP_JOIN>(E_CHAMP_NOT_EXISTS),
                         Always<R_CHAMP_JOININFO, A_CHAMP_JOININFO>(E_CHAMP_NOT_EXISTS),
                         Always<R_CHAMP_PASSWORD_CHECK, A_CHAMP_PASSWORD_CHECK>(E_CHAMP_NOT_EXISTS),
                         Always<R_CHAMP_SERVER_CONFIG, A_CHAMP_SERVER_CONFIG>(E_CHAMP_NOT_EXISTS),
                         Always<R_CHAMP_USER_LINEUP_INFO, A_CHAMP_USER_LINEUP_INFO>(E_CHAMP_NOT_EXISTS)};
const Handler invitation([](Session&, const N_CHAMP_INVITE_ANSWER&) {});
}  // namespace
}  // namespace Service
