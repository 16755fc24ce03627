#pragma once
#include "net/Result.h"
#include "net/wire/PacketIds.h"
#include "runtime/object/Ref.h"

class LoginScene;
class PacketRead;
namespace Net {
struct LoginResult;
}

// Hears the game server while the player logs in.
class LoginSceneProtocol {
public:
    void Initialize(LoginScene* scene);
    void Destroy();  // from here on others hear it

private:
    void OnRecvMessage(uint16_t id, PacketRead& packet);
    void OnRecvMessageChx(uint16_t id, PacketRead& packet);
    void OnLogin(PacketRead& packet);
    void OnCreate(PacketRead& packet);
    bool isWelcome(const Net::LoginResult& login);
    void OnLoad(const Net::Result& result);
    void Refuse(const Net::Result& result);

    Ref<LoginScene> scene;
    bool isRefused = false;  // whatever the server still sends doesn't let the player in
};
