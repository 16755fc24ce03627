#include "service/server/DownloadHost.h"

#include <httplib.h>

#include <nlohmann/json.hpp>

#include "runtime/base/Error.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/device/Device.h"
#include "service/server/Hosting.h"

using nlohmann::json;

namespace Service {
namespace {
// Everybody on this machine may ask, and the data folder holds secrets too.
constexpr std::string_view publicDocuments[] = {"server_config.json", "whitelist.json", "TPSDKConfig.json",
                                                "buildVersion.json",  "PatchList.json", "PatchBandWidth.json"};

// The name by which a server knows its game is for those who can read the folder.
std::string WithoutKeys(const std::string& serverConfig) {
    json config = json::parse(serverConfig, nullptr, false);
    if (!config.is_object()) return {};
    if (config.contains("serverList"))
        for (json& server : config["serverList"]) server.erase("connectUUID");
    return config.dump();
}

std::unique_ptr<httplib::Server> Open(const Hosting* hosting) {
    if (!hosting) return std::make_unique<httplib::Server>();
    auto* context = hosting->identity.context();
    auto server =
        std::make_unique<httplib::SSLServer>(SSL_CTX_get0_certificate(context), SSL_CTX_get0_privatekey(context));
    // A handshake takes a thread for as long as the other side likes, up to the read timeout.
    server->new_task_queue = [] { return new httplib::ThreadPool(64); };
    return server;
}

// On the port of the last time. A router may have the address, and hand on what comes there.
int Bind(httplib::Server& server, Hosting& hosting) {
    for (const std::string& address : {hosting.address, std::string("0.0.0.0")}) {
        int port = hosting.PortOf(Hosting::downloads);
        if (port && !server.bind_to_port(address, port)) continue;
        if (!port) port = server.bind_to_any_port(address);
        if (port <= 0) continue;
        hosting.Keep(Hosting::downloads, port);
        return port;
    }
    return 0;
}

void Give(std::string bytes, const char* type, httplib::Response& answer) {
    answer.status = bytes.empty() ? 404 : 200;
    answer.body = std::move(bytes);
    answer.set_header("Content-Type", type);
}
}  // namespace

DownloadHost::DownloadHost(std::string packages, std::string folder, Hosting* hosting)
    : packages(std::move(packages)), folder(std::move(folder)), server(Open(hosting)) {
    server->Get(R"(/packages/(\w+\.pack))", [this](const httplib::Request& asked, httplib::Response& answer) {
        Give(Package(asked.matches[1]), "application/octet-stream", answer);
    });
    server->Get(R"(/\w+/(?:\d+/\w+/)?(\w+\.json))", [this](const httplib::Request& asked, httplib::Response& answer) {
        Give(Document(asked.matches[1]), "application/json", answer);
    });
    server->set_exception_handler([](const httplib::Request& asked, httplib::Response& answer, std::exception_ptr) {
        Log::Error("the download host can't give out " + asked.path);
        answer.status = 500;
    });
    const int port = hosting ? Bind(*server, *hosting) : server->bind_to_any_port("127.0.0.1");
    if (port <= 0) throw Error("the download host can't listen");
    address_ = (hosting ? "https://" + hosting->address : "http://127.0.0.1") + ":" + std::to_string(port);
    if (hosting) serverConfig = Hosting::invitation;
    thread = std::thread([this] { server->listen_after_bind(); });
    while (!server->is_running()) std::this_thread::yield();  // one that isn't yet can't be stopped
}

DownloadHost::~DownloadHost() {
    server->stop();
    thread.join();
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

std::string DownloadHost::Package(const std::string& name) const {
    if (auto own = Files::Read(folder + "/packages/" + name)) return std::move(*own);
    return Files::Read(packages + "/" + name).value_or("");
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
