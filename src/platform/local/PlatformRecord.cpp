#include "platform/local/PlatformRecord.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "net/wire/SecureRandom.h"
#include "runtime/base/Copies.h"
#include "runtime/base/Error.h"
#include "runtime/base/Files.h"
#include "runtime/base/Hex.h"
#include "runtime/base/Log.h"
#include "runtime/base/Utf.h"
#include "runtime/device/Folders.h"

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(PlatformRecord::Login, provider, id, email)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(PlatformRecord::Player, platformUID, accessToken, logins, blockReason,
                                                blockStartDate, blockEndDate, achievements, scores)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(PlatformRecord, players, signedIn, provider, agreement, isAgreedPush,
                                                isAgreedNightPush)

namespace {
std::string File() { return Folders::Data() + "/platform.json"; }

// None when it isn't there, or is damaged.
std::optional<PlatformRecord> RecordIn(const std::string& path) {
    try {
        if (auto text = Files::Read(path)) return nlohmann::json::parse(*text).get<PlatformRecord>();
    } catch (const std::exception& error) {
        Log::Warning(path + ": " + error.what());
    }
    return {};
}

// Of each record that was written: whoever loses his secret can't sign in to his club any more.
void KeepCopy(const std::string& text) {
    try {
        Copies(File()).Add([&](const std::string& path) { Files::Write(path, text); });
    } catch (const std::exception& error) {
        Log::Warning(error.what());
    }
}

std::string Secret(size_t bytes) {
    std::vector<unsigned char> chance(bytes);
    FillRandom(chance);
    return ToHex(chance);
}
}  // namespace

const PlatformRecord::Login* PlatformRecord::Player::LoginOf(int provider) const {
    auto found = std::ranges::find(logins, provider, &Login::provider);
    return found == logins.end() ? nullptr : &*found;
}

PlatformRecord PlatformRecord::Load() {
    const Copies copies(File());
    if (auto record = RecordIn(File())) {
        if (copies.All().empty()) KeepCopy(nlohmann::json(*record).dump(2));
        return *record;
    }
    if (Files::Exists(File()))
        Log::Error("The platform's record was damaged. It is kept as " + Files::KeepAside(File()));
    for (auto& copy : copies.All())
        if (auto record = RecordIn(copy.path)) {
            record->copiedAt = copy.made;
            Files::Write(File(), nlohmann::json(*record).dump(2));
            return *record;
        }
    return {};
}

void PlatformRecord::Save() const {
    const std::string text = nlohmann::json(*this).dump(2);
    Files::Write(File(), text);
    KeepCopy(text);
}

PlatformRecord::Player* PlatformRecord::Find(const std::string& platformUID) {
    auto found = std::ranges::find(players, platformUID, &Player::platformUID);
    return found == players.end() ? nullptr : &*found;
}

PlatformRecord::Player* PlatformRecord::Owner(const Login& login) {
    auto isLikeIt = [&login](const Login& other) {
        return other.provider == login.provider && Utf::Fold(other.id) == Utf::Fold(login.id);
    };
    Player* alike = nullptr;
    for (Player& player : players) {
        if (std::ranges::find(player.logins, login) != player.logins.end()) return &player;
        if (!alike && std::ranges::any_of(player.logins, isLikeIt)) alike = &player;
    }
    return alike;
}

PlatformRecord::Player& PlatformRecord::Add(Login login) {
    return players.emplace_back(Player{Secret(8), Secret(32), {std::move(login)}});
}

int PlatformRecord::ProviderOf(EPlatformType type) {
    switch (type) {
        case EPlatformType::EPlatformTypeGuest: return 1;
        case EPlatformType::EPlatformTypeFacebook: return 3;
        case EPlatformType::EPlatformTypeGooglePlay: return 4;
        case EPlatformType::EPlatformTypeGooglePlus: return 5;
        default: return 0;
    }
}
