#include "service/server/DownloadHost.h"

#include <fcntl.h>

#include <nlohmann/json.hpp>
#include <regex>

#include "runtime/base/Files.h"
#include "runtime/device/Device.h"
#include "service/server/Hosting.h"

using nlohmann::json;

namespace Service {
namespace {
// Everybody on this machine may ask, and the data folder holds secrets too.
constexpr std::string_view publicDocuments[] = {"server_config.json", "whitelist.json", "TPSDKConfig.json",
                                                "buildVersion.json",  "PatchList.json", "PatchBandWidth.json"};

// How a game is let in is for those who can read the folder, or were given the file.
std::string WithoutKeys(const std::string& serverConfig) {
    json config = json::parse(serverConfig, nullptr, false);
    if (!config.is_object()) return {};
    config.erase("certificate");
    if (config.contains("serverList"))
        for (json& server : config["serverList"]) server.erase("connectUUID");
    return config.dump();
}
}  // namespace

DownloadHost::DownloadHost(std::string packages, std::string folder, Hosting* hosting)
    : DownloadHost(std::move(packages), std::move(folder), hosting,
                   hosting ? hosting->Open(Hosting::downloads) : Socket::Listen(0)) {}

DownloadHost::DownloadHost(std::string packages, std::string folder, Hosting* hosting, Socket door)
    : packages(std::move(packages)),
      folder(std::move(folder)),
      serverConfig(hosting ? Hosting::invitation : "server_config.json"),
      address_((hosting ? "https://" + hosting->address : "http://127.0.0.1") + ":" + std::to_string(door.port())),
      server(
          std::move(door), [this](const std::string& path) { return Find(path); },
          hosting ? &hosting->identity : nullptr) {}

HttpServer::Content DownloadHost::Find(const std::string& path) const {
    static const std::regex package(R"(/packages/(\w+\.pack))"), document(R"(/\w+/(?:\d+/\w+/)?(\w+\.json))");
    std::smatch name;
    if (std::regex_match(path, name, package)) return {{}, Package(name[1]), "application/octet-stream"};
    if (std::regex_match(path, name, document)) return {Document(name[1])};
    return {};
}

std::string DownloadHost::Document(const std::string& name) const {
    if (std::ranges::find(publicDocuments, name) == std::end(publicDocuments)) return {};
    if (name == "server_config.json") return WithoutKeys(Files::Read(folder + "/" + serverConfig).value_or(""));
    if (auto own = Files::Read(folder + "/" + name)) return *own;
    if (name == "PatchList.json") return PatchList();
    if (name == "PatchBandWidth.json") return R"({"cachingBandWidth": 5, "patchBandWidth": 5})";
    if (name == "whitelist.json") return R"({"whitelist": []})";
    if (name == "TPSDKConfig.json") return R"({"serviceMode": 1})";
    if (name == "buildVersion.json")
        return json{{"buildVersion", Device::AppVersion()}, {"gameUrlList", json::array()}}.dump();
    return {};
}

Descriptor DownloadHost::Package(const std::string& name) const {
    Descriptor own(open((folder + "/packages/" + name).c_str(), O_RDONLY | O_CLOEXEC));
    return own ? std::move(own) : Descriptor(open((packages + "/" + name).c_str(), O_RDONLY | O_CLOEXEC));
}

std::string DownloadHost::PatchList() const {
    std::map<std::string, json> latest;
    for (auto& from : {packages, folder + "/packages"})
        for (json& entry : json::parse(Files::Read(from + "/packages.json").value_or("[]")))
            latest[entry.at("name")] = entry;
    json list = json::array();
    for (auto& [name, entry] : latest) {
        entry["url"] = address() + "/packages/" + name + ".pack";
        list.push_back(entry);
    }
    return list.dump();
}
}  // namespace Service
