#include "protocol/club/Club.h"

#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/Loads.h"
#include "protocol/packets/LineupPackets.h"
#include "runtime/base/Clock.h"

namespace Net::GProtocol {
Result OnSend_R_MYCLUB_CREATE(int teamGroupTID) { return Request(R_MYCLUB_CREATE{{uint8_t(teamGroupTID)}}); }

Result OnRecv_A_MYCLUB_CREATE(PacketRead& packet) {
    A_MYCLUB_CREATE answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& club = *DataCenter::Inst::myClubMgr;
    club.SetTeamGroupTID(answer.teamGroupTID);
    club.createState = MyClub::CreateState::NowCreate;
    // The cards that a club begins with aren't marked as new.
    DataCenter::GlobalData::SetNewCardCheckDate(Clock::Now() + TimeSpan::FromSeconds(30));
    return result;
}

Result OnSend_R_MYCLUB_INFO() { return Request(R_MYCLUB_INFO()); }

Result OnRecv_A_MYCLUB_INFO(PacketRead& packet) {
    A_MYCLUB_INFO answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) OnRead_MYCLUB_INFO(answer.club);
    return result;
}
}  // namespace Net::GProtocol
