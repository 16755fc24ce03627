#pragma once
#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/TableRegister.h"
#include "protocol/GlobalProtocol.h"
#include "protocol/Loads.h"
#include "protocol/account/Login.h"
#include "protocol/packets/LoadPackets.h"
#include "tests/net/BytesOf.h"
#include "tests/net/Service.h"

// The game's own senders and readers against the real service. Enter is a login up to the lobby's door.
struct WithPlayer : WithService {
    static constexpr const char* secret = "a secret that nobody guesses";

    void SetUp() override {
        WithService::SetUp();
        for (ITable* table : TableRegister::Known()) table->Initialize();
        port = server->Listen(SERVER_TYPE::GSERVER);
        net.RegistRecvCallback(SERVER_TYPE::GSERVER, [this](auto id, PacketRead& packet) { OnPacket(id, packet); });
        Forget();
    }
    // As if the game was started anew.
    void Forget() {
        DataCenter::Inst::Allocate();
        DataCenter::Inst::Initialize();
        UserInfo::Inst().Initialize();
        ItemManager::Inst().Initialize();
        UsePort(port);
    }

    bool Enter(const std::string& who = "kim", const std::string& token = secret) {
        Connect();
        loads = 0;
        Net::GProtocol::OnSend_R_ACCOUNT_LOGIN(Net::GProtocol::OnSend_Login_Auth(who, 1), token, "");
        if (!Answered(Net::A_ACCOUNT_LOGIN::id)) return false;
        if (login.isNewAccount) Net::GProtocol::OnSend_R_ACCOUNT_CREATE();
        return Until([&] { return loads == 5; });
    }
    // Waits for that packet, which must say yes.
    bool Answered(uint16_t id) {
        results.erase(id);
        return Until([&] { return results.contains(id); }) && results[id].isOK();
    }
    Net::ReturnCode Code(uint16_t id) {
        Answered(id);
        return results[id].returnCode();
    }

    // As the service answers once there is something to tell. Events have no code.
    template <class Body>
    void Hear(const Body& body, bool hasCode = true) {
        const Bytes bytes = BytesOf(body, hasCode ? std::optional<uint16_t>(0) : std::nullopt);
        PacketRead packet(bytes, Body::id, +Net::ServerOf(Body::id));
        DataGlobalProtocol::OnRecvMessage(Body::id, packet);
    }

    Net::ReturnCode Last(uint16_t id) { return results[id].returnCode(); }
    Net::Result ResultOf(uint16_t id) { return results.at(id); }

    // Readers of the answers that a scene would claim.
    std::map<uint16_t, std::function<Net::Result(PacketRead&)>> claimed;
    uint16_t port = 0;
    Net::LoginResult login;
    int loads = 0;

private:
    // What the login scene does with the packets it claims.
    std::optional<Net::Result> OnLogin(uint16_t id, PacketRead& packet) {
        using namespace Net;
        switch (id) {
            case A_ACCOUNT_LOGIN::id: return Net::GProtocol::OnRecv_A_ACCOUNT_LOGIN(packet, login);
            case A_ACCOUNT_CREATE::id: return Net::GProtocol::OnRecv_A_ACCOUNT_CREATE(packet);
            case E_LOAD_GAMEINFO::id: ++loads; return Net::GProtocol::OnRecv_E_LOAD_GAMEINFO(packet);
            case E_LOAD_ITEMINFO::id: ++loads; return Net::GProtocol::OnRecv_E_LOAD_ITEMINFO(packet);
            case E_LOAD_MISSION_GROW::id: ++loads; return Net::GProtocol::OnRecv_E_LOAD_MISSION_GROW(packet);
            case E_LOAD_MYCLUB::id: ++loads; return Net::GProtocol::OnRecv_E_LOAD_MYCLUB(packet);
            case E_LOAD_CHAMP_SERVER_INFO::id: ++loads; return Net::GProtocol::OnRecv_E_LOAD_CHAMP_SERVER_INFO(packet);
            default: return {};
        }
    }
    void OnPacket(uint16_t id, PacketRead& packet) {
        if (auto result = claimed.contains(id) ? claimed[id](packet) : OnLogin(id, packet)) {
            results[id] = *result;
            return;
        }
        int heard =
            DataGlobalProtocol::Received(id).Add([=, this](const Net::Result& result) { results[id] = result; });
        GlobalProtocol::OnRecvMessage(id, packet);
        DataGlobalProtocol::Received(id).Remove(heard);
    }

    std::map<uint16_t, Net::Result> results;
};
