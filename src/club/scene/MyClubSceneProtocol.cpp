#include "club/scene/MyClubSceneProtocol.h"

#include "ui/boxes/MessageBoxUI.h"

Net::Result MyClubSceneProtocol::OrTellFailure(const Net::Result& result) {
    if (!result.isOK()) MessageBoxUI::Open(MsgType::Ok, result.GetMessage());
    return result;
}
