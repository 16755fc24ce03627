#pragma once
#include "net/wire/PacketIds.h"
#include "runtime/object/Ref.h"

class MainMenuScene;
class PacketRead;

// Hears the game server while the player is in the lobby.
class MainMenuSceneProtocol {
public:
    void Initialize(MainMenuScene* scene);
    void Destroy();  // from here on others hear it
    void OnRecvMessage(uint16_t id, PacketRead& packet);
};
