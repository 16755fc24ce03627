#include "lobby/scene/MainMenuSceneProtocol.h"

#include "lobby/scene/MainMenuScene.h"
#include "net/NetworkManager.h"
#include "protocol/GlobalProtocol.h"

using Net::PROTOCOL_TYPE;

void MainMenuSceneProtocol::Initialize(MainMenuScene* scene) {
    NetworkManager::Inst().RegistRecvCallback<PROTOCOL_TYPE>(
        Bind(scene, [this](PROTOCOL_TYPE id, PacketRead& packet) { OnRecvMessage(id, packet); }));
}

void MainMenuSceneProtocol::Destroy() {
    NetworkManager::Inst().RegistRecvCallback<PROTOCOL_TYPE>(GlobalProtocol::OnRecvMessage);
}

void MainMenuSceneProtocol::OnRecvMessage(PROTOCOL_TYPE id, PacketRead& packet) {
    if (id == PROTOCOL_TYPE::A_CHALLENGE_MAIN_ENTER) return;
    GlobalProtocol::OnRecvMessage(id, packet);
}
