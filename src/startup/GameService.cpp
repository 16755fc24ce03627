#include "startup/GameService.h"

#include <memory>
#include <nlohmann/json.hpp>
#include <utility>

#include "foundation/config/AppConfig.h"
#include "foundation/config/Config.h"
#include "foundation/config/ServerConfig.h"
#include "net/LocalService.h"
#include "net/wire/Guid.h"
#include "platform/local/PlatformRecord.h"
#include "platform/sdk/TPUser.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Files.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/device/Folders.h"
#include "runtime/driver/App.h"
#include "runtime/driver/Driver.h"
#include "runtime/object/Guard.h"
#include "runtime/socket/TlsInvitation.h"
#include "ui/app/ClosingBox.h"

namespace {
constexpr auto serversFile = "/server_config.json";

std::unique_ptr<LocalService> own;
bool isHostUnproven = false;

ServerConfig ServersIn(const std::string& text) {
    const auto config = nlohmann::json::parse(text, nullptr, false);
    return config.is_object() ? config.get<ServerConfig>() : ServerConfig();
}

// Where the game keeps its keys for the host who can prove that this certificate is his. A file may name any host, so
// two who are called the same have a folder each.
std::string FolderFor(const std::string& host, const std::string& certificate) {
    for (int count = 1;; ++count) {
        const std::string folder = host + (count > 1 ? "-" + std::to_string(count) : "");
        const ServerConfig known = ServersIn(Files::Read(folder + serversFile).value_or(""));
        if (known.certificate.empty() || TlsInvitation::Read(known.certificate).certificate == certificate)
            return folder;
    }
}

void FollowDate(std::optional<TimeSpan> by) {
    if (own) by ? own->MoveDate(*by) : own->SetUtcNow(Clock::UtcNow());
}

void TellPlayed(double seconds) {
    if (own) own->TellPlayed(seconds);
}

// Unlike a new date it leaves the service time to do what it does each second.
const bool hasPassCommand = Driver::AddCommand("pass", [](const std::vector<std::string>& words, float) {
    const int seconds = words.empty() ? 0 : std::atoi(words[0].c_str());
    if (seconds <= 0) throw Error("how many seconds are to pass?");
    if (!own || !own->isRunning()) throw Error("there is no service of its own");
    Clock::MoveDate(TimeSpan::FromSeconds(seconds));
    own->Ask(Format("live {0}", seconds));
    return true;
});

bool HasGuests() {
    bool hasSome = false;
    Guarded("the service", "telling who plays",
            [&] { hasSome = own && own->isRunning() && own->Ask("guests") == "some"; });
    return hasSome;
}

GameService::Started StartOwn(SaveChoice choice) {
    Driver::onDate = FollowDate;
    Driver::onPlayed = TellPlayed;
    if (!App::options().listen.empty()) ClosingBox::hasGuests = HasGuests;
    if (own && own->isRunning()) return {};
    own = nullptr;
    own = std::make_unique<LocalService>(AppConfig::dataPath(), LocalService::BesideTheGame(), App::options().listen,
                                         choice, !App::options().seed);
    return {own->state, own->number};
}
}  // namespace

std::optional<ConnectAddress> GameService::Given() {
    const std::string& text = App::options().service;
    size_t colon = text.rfind(':');
    if (colon == text.npos) return {};
    return ConnectAddress{text.substr(0, colon), uint16_t(std::atoi(text.c_str() + colon + 1))};
}

void GameService::Join(Options& options) {
    const std::string text = Files::Read(options.join).value_or("");
    const ServerConfig servers = ServersIn(text);
    if (!servers.GetServer() || servers.certificate.empty())
        throw Error(options.join + " isn't the file of a friend's game");
    const auto host = Guid::Parse(nlohmann::json::parse(text).value("host", ""));
    const TlsInvitation invitation = TlsInvitation::Read(servers.certificate);
    if (!host || invitation.pass.empty())
        throw Error(options.join + " is of an older version: ask your friend for the one that his game writes now");
    Folders::Use(options.dataFolder);
    const std::string named = Folders::Data() + "/friends/" + host->ToString();
    options.dataFolder = FolderFor(named, invitation.certificate);
    isHostUnproven = options.dataFolder != named && !Files::Exists(options.dataFolder + "/platform.json");
    Files::MakeFolder(options.dataFolder);
    Files::Write(options.dataFolder + serversFile, text);
}

GameService::Started GameService::Start(SaveChoice choice) {
    if (isHostUnproven) {
        isHostUnproven = false;
        return {ServiceState::Unproven};
    }
    if (Given() || !App::options().join.empty()) return {};
    try {
        return StartOwn(choice);
    } catch (const LocalService::Refused& refused) {
        return {refused.state, refused.number};  // the service has told the log
    } catch (const std::exception& error) {
        Log::Error(error.what());
        return {ServiceState::Failed};
    }
}

std::vector<GameService::LostClub> GameService::LostClubs(const TPUser& player) {
    std::vector<LostClub> lost;
    if (!own || !own->isRunning()) return lost;
    PlatformRecord known = PlatformRecord::Load();
    for (auto& club : nlohmann::json::parse(own->Ask("clubs"))) {
        const std::string login = club.at("login");
        if (login == player.platformUID) return {};
        if (known.Find(login)) continue;
        lost.push_back({club.at("account"), club.at("name"), DateTime::FromUnix(club.at("lastVisit"))});
    }
    return lost;
}

void GameService::TakeUp(const LostClub& club, const TPUser& player) {
    own->Ask(Format("key {0} {1} {2}", club.account, player.platformUID, player.accessToken));
}
