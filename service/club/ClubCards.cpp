/*
 * Gives ten card requests, from training and skills to lock and enhancement, one fixed answer:
 * E_MYCLUB_NEED_CREATE. NeedsClub makes the handler for a pair of request and answer types, and
 * the array makes one for each pair as the program starts.
 */
#include "protocol/packets/CardPackets.h"
#include "service/server/Always.h"

namespace Service {
namespace {
using namespace Net;

// Cards belong to clubs, and nobody has one yet.
template <class Request, class Answer>
Handler NeedsClub() {
    // The code is all that goes into the handler: neither player nor request is looked at here.
    return Always<Request, Answer>(E_MYCLUB_NEED_CREATE);
}
const Handler cards[] = {NeedsClub<R_MYCLUB_CARD_EXPUP, A_MYCLUB_CARD_EXPUP>(),
                         NeedsClub<R_MYCLUB_CARD_TRAINING, A_MYCLUB_CARD_TRAINING>(),
                         NeedsClub<R_MYCLUB_CARD_TRAINING_RESET, A_MYCLUB_CARD_TRAINING_RESET>(),
                         NeedsClub<R_MYCLUB_CARD_CHANGE_TRAINING, A_MYCLUB_CARD_CHANGE_TRAINING>(),
                         NeedsClub<R_MYCLUB_CARD_CHANGE_SKILLPOINT, A_MYCLUB_CARD_CHANGE_SKILLPOINT>(),
                         NeedsClub<R_MYCLUB_CARD_SKILL_LEVELUP, A_MYCLUB_CARD_SKILL_LEVELUP>(),
                         NeedsClub<R_MYCLUB_CARD_UPGRADE, A_MYCLUB_CARD_UPGRADE>(),
                         NeedsClub<R_MYCLUB_CARD_LOCK, A_MYCLUB_CARD_LOCK>(),
                         NeedsClub<R_MYCLUB_CARD_CONDITION_RECOVERY, A_MYCLUB_CARD_CONDITION_RECOVERY>(),
                         NeedsClub<R_MYCLUB_CARD_ENHANCE, A_MYCLUB_CARD_ENHANCE>()};
}  // namespace
}  // namespace Service
