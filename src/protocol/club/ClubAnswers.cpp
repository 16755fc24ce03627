#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Lineup.h"

using namespace Net::GProtocol;

template <class Out>
static Net::Result ReadWith(Net::Result (*read)(PacketRead&, Out&), PacketRead& packet) {
    Out out{};
    return read(packet, out);
}

RECEIVE(A_MYCLUB_LINEUP_SWAP) { return ReadWith(OnRecv_A_MYCLUB_LINEUP_SWAP, packet); }
RECEIVE(A_MYCLUB_POSITION_SWAP) { return ReadWith(OnRecv_A_MYCLUB_POSITION_SWAP, packet); }
RECEIVE(A_MYCLUB_LINEUP_REGIST_FROM_INVEN) { return ReadWith(OnRecv_A_MYCLUB_LINEUP_REGIST_FROM_INVEN, packet); }
RECEIVE(A_MYCLUB_LINEUP_REGIST_FROM_FARM) { return ReadWith(OnRecv_A_MYCLUB_LINEUP_REGIST_FROM_FARM, packet); }
RECEIVE(A_MYCLUB_LINEUP_AUTOSETTING) { return ReadWith(OnRecv_A_MYCLUB_LINEUP_AUTOSETTING, packet); }
RECEIVE(A_MYCLUB_FARM_REGIST) { return ReadWith(OnRecv_A_MYCLUB_FARM_REGIST, packet); }
RECEIVE(A_MYCLUB_FARM_REGIST_CANCEL) { return ReadWith(OnRecv_A_MYCLUB_FARM_REGIST_CANCEL, packet); }
RECEIVE(A_MYCLUB_FARM_EXTEND) { return OnRecv_A_MYCLUB_FARM_EXTEND(packet); }
RECEIVE(A_MYCLUB_INVENTORY_EXTEND) { return OnRecv_A_MYCLUB_INVENTORY_EXTEND(packet); }
