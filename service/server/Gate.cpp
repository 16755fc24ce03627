#include "service/server/Gate.h"

#include <nlohmann/json.hpp>

#include "protocol/packets/LoginPackets.h"
#include "runtime/base/Files.h"

namespace Service {
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Gate, QAstate, QAmsg, maintenance, oldestVersion, latestVersion)

namespace {
enum DeviceStatus { Refused, Fine, UpdateRecommended, UpdateNeeded };

// "1.0.12" comes after "1.0.9". None when it is no version.
std::optional<std::array<unsigned, 3>> Version(const std::string& text) {
    std::array<unsigned, 3> parts;
    char more;
    if (std::sscanf(text.c_str(), "%6u.%6u.%6u%c", &parts[0], &parts[1], &parts[2], &more) != 3) return {};
    return parts;
}

DeviceStatus StatusOf(const Gate& gate, const std::string& gameVersion) {
    auto version = Version(gameVersion);
    if (!version) return gate.oldestVersion.empty() ? Fine : Refused;
    if (version < Version(gate.oldestVersion)) return UpdateNeeded;
    return version < Version(gate.latestVersion) ? UpdateRecommended : Fine;
}
}  // namespace

Gate Gate::Read(const std::string& folder) {
    Gate gate;
    if (folder.empty()) return gate;
    if (auto text = Files::Read(folder + "/gate.json")) gate = nlohmann::json::parse(*text);
    if (auto text = Files::Read(folder + "/whitelist.json"))
        for (auto& entry : nlohmann::json::parse(*text).value("whitelist", nlohmann::json::array()))
            gate.whitelist.push_back(entry.at("userkey"));
    return gate;
}

bool Gate::Admits(const std::string& login, const std::string& gameVersion, Net::LoginResult& answer) const {
    answer.deviceStatus = StatusOf(*this, gameVersion);
    answer.isWhiteList = QAstate != Closed && std::ranges::count(whitelist, login) > 0;
    answer.isMaintenance = QAstate != Open || !maintenance.empty();
    if (answer.isMaintenance) answer.maintenanceDesc = maintenance.empty() ? QAmsg : maintenance;
    bool isPlayable = answer.deviceStatus == Fine || answer.deviceStatus == UpdateRecommended;
    return isPlayable && (!answer.isMaintenance || answer.isWhiteList);
}
}  // namespace Service
