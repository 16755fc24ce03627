#pragma once
#include "foundation/tables/TableRegister.h"
#include "lobby/account/UserInfo.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/GlobalProtocol.h"
#include "protocol/account/Login.h"
#include "tests/net/Service.h"

// The game's own senders and readers against the real service. Enter is a login up to the lobby's door.
struct WithPlayer : WithService {
    uint16_t port = 0;
    Net::LoginResult login;

    void SetUp() override {
        WithService::SetUp();
        for (ITable* table : TableRegister::Known()) table->Initialize();
        port = server->Listen(SERVER_TYPE::GSERVER);
        net.RegistRecvCallback<Net::PROTOCOL_TYPE>(
            [this](Net::PROTOCOL_TYPE id, PacketRead& packet) { OnPacket(id, packet); });
    }

    bool Enter(const std::string& who = "kim", const std::string& token = "kim's secret that nobody guesses") {
        UsePort(port);
        Connect();
        Net::GProtocol::OnSend_R_ACCOUNT_LOGIN(Net::GProtocol::OnSend_Login_Auth(who, 1), token, "");
        if (!Answered(Net::PROTOCOL_TYPE::A_ACCOUNT_LOGIN)) return false;
        if (!login.isNewAccount) return true;
        Net::GProtocol::OnSend_R_ACCOUNT_CREATE();
        return Answered(Net::PROTOCOL_TYPE::A_ACCOUNT_CREATE);
    }
    // Waits for that packet, which must say yes.
    bool Answered(Net::PROTOCOL_TYPE id) {
        results.erase(id);
        return Until([&] { return results.contains(id); }) && results[id].isOK();
    }
    Net::ReturnCode Code(Net::PROTOCOL_TYPE id) {
        Answered(id);
        return results[id].returnCode();
    }

private:
    void OnPacket(Net::PROTOCOL_TYPE id, PacketRead& packet) {
        using enum Net::PROTOCOL_TYPE;
        if (id == A_ACCOUNT_LOGIN) {
            results[id] = Net::GProtocol::OnRecv_A_ACCOUNT_LOGIN(packet, login);
        } else if (id == A_ACCOUNT_CREATE) {
            results[id] = Net::GProtocol::OnRecv_A_ACCOUNT_CREATE(packet);
        } else {
            int heard = DataGlobalProtocol::Received(id).Add([&](const Net::Result& result) { results[id] = result; });
            GlobalProtocol::OnRecvMessage(id, packet);
            DataGlobalProtocol::Received(id).Remove(heard);
        }
    }

    std::map<Net::PROTOCOL_TYPE, Net::Result> results;
};
