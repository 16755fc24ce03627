#include "service/DownloadHost.h"

#include <httplib.h>

#include <nlohmann/json.hpp>

#include "runtime/base/Error.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"

using nlohmann::json;

namespace Service {
DownloadHost::DownloadHost(std::string packages, std::string folder)
    : packages(std::move(packages)), folder(std::move(folder)), server(std::make_unique<httplib::Server>()) {
    server->set_mount_point("/packages", this->packages);
    // Only the last part of the path counts: /live/PatchList.json and
    // /live/12/android/PatchList.json both ask for "PatchList.json".
    server->Get(R"(/\w+/(?:\d+/\w+/)?(\w+\.json))", [this](const httplib::Request& asked, httplib::Response& answer) {
        std::string document = Document(asked.matches[1]);
        if (document.empty())
            answer.status = 404;
        else
            answer.set_content(document, "application/json");
    });
    // A packages.json that doesn't parse, or an entry in it without a name, throws in PatchList
    // and ends here.
    server->set_exception_handler([](const httplib::Request& asked, httplib::Response& answer, std::exception_ptr) {
        Log::Error("the download host can't give out " + asked.path);
        answer.status = 500;
    });
    port = server->bind_to_any_port("127.0.0.1");
    if (port <= 0) throw Error("the download host can't listen");
    thread = std::thread([this] { server->listen_after_bind(); });
    while (!server->is_running()) std::this_thread::yield();  // one that isn't yet can't be stopped
}

DownloadHost::~DownloadHost() {
    server->stop();
    thread.join();
}

std::string DownloadHost::Document(const std::string& name) const {
    if (auto own = Files::Read(folder + "/" + name)) return *own;
    if (name == "PatchList.json") return PatchList();
    if (name == "PatchBandWidth.json") return R"({"cachingBandWidth": 5, "patchBandWidth": 5})";
    if (name == "whitelist.json") return R"({"whitelist": []})";
    if (name == "TPSDKConfig.json") return R"({"serviceMode": 1})";
    if (name == "buildVersion.json") return R"({"buildVersion": ")" REXBALL_VERSION R"(", "gameUrlList": []})";
    return {};
}

std::string DownloadHost::PatchList() const {
    json list = json::parse(Files::Read(packages + "/packages.json").value_or("[]"));
    // An entry named "cards" gets the url address() + "/packages/cards.pack", which the mount
    // point serves.
    for (json& entry : list) entry["url"] = address() + "/packages/" + entry.at("name").get<std::string>() + ".pack";
    return list.dump();
}
}  // namespace Service
