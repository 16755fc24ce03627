#pragma once
#include "net/Result.h"
#include "net/wire/PacketIds.h"

class GamePlayScene;
class PacketRead;

// Hears the servers while a match is played, and watches the line to the match server.
class GamePlaySceneProtocol {
public:
    void Initialize(GamePlayScene* scene);
    void Destroy();  // from here on others hear them
    void OnRecvMessage(uint16_t id, PacketRead& packet);
    void OnRecvMessageAx(uint16_t id, PacketRead& packet);
    static Net::Result OnSend_N_ACCOUNT_INGAME_QUIT();

private:
    void OnLatency(uint32_t latency);

    int pingInsecurityLimitCount = 0, PingInsecurityWarningCount = 0;  // slow probes in a row
};
