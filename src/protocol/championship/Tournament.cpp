#include "protocol/championship/Tournament.h"

#include "match/data/GameGlobal.h"
#include "modes/championship/ChampionshipManager.h"
#include "net/Request.h"
#include "protocol/account/Login.h"
#include "protocol/championship/ChampionshipRecords.h"

namespace Net::GProtocol {
Result OnSend_R_USER_JOIN_CHAMP(int roomID) {
    return Request(R_USER_JOIN_CHAMP{OnSend_Login_Auth(GameGlobal::GetDeviceID(), 0), roomID});
}
Result OnSend_R_CHAMP_INFO() { return Request(R_CHAMP_INFO()); }
Result OnSend_R_CHAMP_STARTTIME_REDUCTION() { return Request(R_CHAMP_STARTTIME_REDUCTION()); }
Result OnSend_R_CHAMP_TOURNAMENT_REWARD() { return Request(R_CHAMP_TOURNAMENT_REWARD()); }
Result OnSend_R_CHAMP_INVITE(int accountID) { return Request(R_CHAMP_INVITE{accountID}, Waiting::Hidden); }
Result OnSend_R_CHAMP_JOIN_CANCEL() { return Request(R_CHAMP_JOIN_CANCEL()); }
Result OnSend_R_CHAMP_QUIT() { return Request(R_CHAMP_QUIT()); }

Result OnSend_R_CHAMP_TEST(R_CHAMP_TEST::Wish wish) { return Send(R_CHAMP_TEST{wish}); }
Result OnSend_N_CHAMP_TEST_FORCE_REGIST() { return Send(N_CHAMP_TEST_FORCE_REGIST()); }

Result OnRecv_A_USER_JOIN_CHAMP(PacketRead& packet) {
    A_USER_JOIN_CHAMP answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) ChampionshipManager::Inst().joinInfo.roomID = answer.roomID;
    return result;
}
}  // namespace Net::GProtocol
