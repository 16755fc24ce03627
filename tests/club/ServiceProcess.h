#pragma once
#include <signal.h>

#include <filesystem>
#include <nlohmann/json.hpp>

#include "net/LocalService.h"
#include "net/Packet.h"
#include "runtime/base/Files.h"
#include "tests/club/Club.h"
#include "tests/runtime/asset/TempFolder.h"

// The service as a process of its own, which can be killed. It goes on from what the test's store holds.
class ServiceProcess {
public:
    explicit ServiceProcess(WithClub& player) : player(player) {
        player.store.Run("VACUUM INTO ?", folder.path + "/service.db");
    }

    // The game starts anew with it.
    bool Start() {
        service.emplace(folder.path,
                        std::filesystem::path(LocalService::BesideTheGame()).parent_path() / "../rexball-service");
        auto config = nlohmann::json::parse(*Files::Read(folder.path + "/server_config.json")).get<ServerConfig>();
        player.port = config.GetServerPort();
        player.client = *Guid::Parse(config.GetServer()->connectUUID);
        Packet::UnlockAll();
        return player.Reload();
    }
    // The game loses the answer to that, and starts anew with the service.
    void KillDuring(const auto& request, useconds_t grace) {
        Net::Send(request);
        player.Frames(1);
        usleep(grace);
        Kill();
        ASSERT_TRUE(Start());
    }
    void PlayAWhile() { service->TellPlayed(600); }
    void Kill() { kill(service->processId(), SIGKILL); }

private:
    WithClub& player;
    TempFolder folder;
    std::optional<LocalService> service;
};
