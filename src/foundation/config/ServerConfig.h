#pragma once
#include <nlohmann/json_fwd.hpp>
#include <optional>
#include <string>
#include <vector>

// Where the game server is: "server_config.json" names several and selects one.
class ServerConfig {
public:
    struct ServerData {
        std::string type;
        std::string serverAddress;
        std::string serverPort;
        int32_t QAstate = 0;  // 0 open, 1 closed, 2 open for the white list only
        std::string QAmsg;
        std::string connectUUID;  // how the game introduces itself to this server
        bool plainTCP = false;    // this server and those it names speak no TLS

        bool IsValid() const { return !serverAddress.empty() && !serverPort.empty(); }
    };

    // The first entry of the selected type; looked up once. None when there is no such entry.
    const ServerData* GetServer() const;
    const ServerData* GetServer(std::string_view type) const;
    std::string GetServerIP() const;
    uint16_t GetServerPort() const;  // throws when the text is no port
    int32_t GetState() const;
    std::string GetStateMsg() const;

    std::string selectedConfig;
    std::vector<ServerData> serverList;
    std::string downloadHost;  // gives out packages: "https://…"
    std::string certificate;   // PEM: the only one to trust, of all these servers and of the download host

private:
    mutable std::optional<ServerData> selServer;
};

void from_json(const nlohmann::json& json, ServerConfig& config);
void to_json(nlohmann::json& json, const ServerConfig& config);
