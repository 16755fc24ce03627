#include "foundation/config/ServerConfig.h"

#include <charconv>
#include <nlohmann/json.hpp>

#include "runtime/base/Error.h"

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(ServerConfig::ServerData, type, serverAddress, serverPort, QAstate,
                                                QAmsg, connectUUID, plainTCP)

void from_json(const nlohmann::json& json, ServerConfig& config) {
    config.selectedConfig = json.value("selectedConfig", "");
    config.serverList = json.value("serverList", std::vector<ServerConfig::ServerData>());
    config.downloadHost = json.value("downloadHost", "");
    config.certificate = json.value("certificate", "");
}

void to_json(nlohmann::json& json, const ServerConfig& config) {
    json = {{"selectedConfig", config.selectedConfig},
            {"serverList", config.serverList},
            {"downloadHost", config.downloadHost}};
    if (!config.certificate.empty()) json["certificate"] = config.certificate;
}

const ServerConfig::ServerData* ServerConfig::GetServer() const {
    if (!selServer)
        if (auto* found = GetServer(selectedConfig)) selServer = *found;
    return selServer ? &*selServer : nullptr;
}

const ServerConfig::ServerData* ServerConfig::GetServer(std::string_view type) const {
    auto found = std::ranges::find(serverList, type, &ServerData::type);
    return found == serverList.end() ? nullptr : &*found;
}

std::string ServerConfig::GetServerIP() const { return GetServer() ? GetServer()->serverAddress : ""; }

uint16_t ServerConfig::GetServerPort() const {
    if (!GetServer()) return 0;
    const std::string& text = GetServer()->serverPort;
    uint16_t port = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), port);
    if (text.empty() || error != std::errc() || end != text.data() + text.size())
        throw Error("\"" + text + "\" is no port of a server");
    return port;
}

int32_t ServerConfig::GetState() const { return GetServer() ? GetServer()->QAstate : 0; }
std::string ServerConfig::GetStateMsg() const { return GetServer() ? GetServer()->QAmsg : ""; }
