#pragma once
#include <gtest/gtest.h>

#include <chrono>

#include "net/NetworkManager.h"
#include "net/NetworkSocket.h"
#include "runtime/object/Stage.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"

// The game's connections and a service, both real, moved by hand in one thread.
struct WithService : testing::Test {
    Service::Store store{":memory:"};
    Guid client = Guid::Random();
    std::optional<Service::Server> server{std::in_place, store, client};
    NetworkManager& net = NetworkManager::Inst();
    std::vector<NetworkResult> connects;

    void SetUp() override {
        net.Initialize();
        net.connectLimit = 15;
    }
    void TearDown() override {
        net.Release();
        Stage::Clear();
    }

    // Frames of the game until that is so. A busy machine gets a minute.
    template <class Condition>
    bool Until(Condition condition) {
        auto end = std::chrono::steady_clock::now() + std::chrono::minutes(1);
        while (!condition()) {
            if (std::chrono::steady_clock::now() > end) return false;
            if (server) server->Serve(1);
            Stage::Frame(0.02);
        }
        return true;
    }
    void Frames(int count) {
        Until([&] { return count-- == 0; });
    }

    // So long a match takes that is reported without being played.
    void PlayAWhile() {
        constexpr double wholeMatch = 600;
        server->playedAhead += wholeMatch;
    }

    void UsePort(uint16_t port) {
        ServerConfig config;
        config.selectedConfig = "test";
        config.serverList = {{"test", "127.0.0.1", std::to_string(port), 0, "", client.ToString()}};
        net.UseConfig(config);
    }
    void Connect(SERVER_TYPE type = SERVER_TYPE::GSERVER) {
        connects.clear();
        net.ConnectToServerEx([this](const NetworkResult& result) { connects.push_back(result); }, type);
    }
};
