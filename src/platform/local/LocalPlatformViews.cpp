// What the platform shows: banners, pages, messages and its boards.
#include <algorithm>
#include <nlohmann/json.hpp>

#include "foundation/AppString.h"
#include "platform/local/LocalPlatform.h"
#include "platform/local/PlatformToastUI.h"
#include "platform/local/PlatformWindowUI.h"
#include "platform/sdk/TPListener.h"
#include "platform/sdk/TPUser.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Format.h"
#include "runtime/device/Device.h"
#include "runtime/device/Folders.h"
#include "texts/AppStringTBL.h"
#include "texts/Platform.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
using Json = nlohmann::ordered_json;

std::string Say(int id) { return AppString::GetString(id); }

// The entries of a file of content/platform, by their names.
Json Read(const std::string& file) { return Json::parse(Assets::Read("platform/" + file + ".json").value_or("{}")); }

// Others on this machine needn't know anybody's address.
std::string NickName(const PlatformRecord::Player& player) {
    const bool isGuest = player.LoginOf(PlatformRecord::ProviderOf(EPlatformType::EPlatformTypeGuest));
    if (isGuest || player.logins.empty()) return TPUser{.provider = "1"}.platformName();
    const std::string& id = player.logins.front().id;
    return id.substr(0, id.find('@'));
}

void Show(int title, const std::string& text, const char* kind = "NoticeUI") {
    PlatformWindowUI::Open(kind, {.title = Say(title), .text = text});
}
}  // namespace

// A banner that has nothing to tell is over at once.
void LocalPlatform::javaShowBanner(const std::string& name) {
    if (name == "end") {
        MessageBoxUI::Ask(Say(Texts::leaveGame), [] { TPListener::Send("didFinishedBanner", "end"); });
        return;
    }
    javaCloseBanner();
    Json shown = Read("banners")[name];
    auto finish = [name] { TPListener::Send("didFinishedBanner", name); };
    if (shown.is_null()) return finish();
    auto follow = [link = shown.value("link", "")](PlatformWindowUI& window) {
        window.StayOpen();  // the game closes it if it knows the way
        TPListener::Send("didReceivedBannerLink", link);
    };
    banner = name;
    bannerWindow = PlatformWindowUI::Open("BannerUI", {.title = Say(shown.value("title", 0)),
                                                       .text = Say(shown.value("text", 0)),
                                                       .picture = shown.value("picture", ""),
                                                       .onAccept = follow,
                                                       .onRefuse = finish});
}

void LocalPlatform::javaCloseBanner() {
    if (!bannerWindow) return;
    PlatformWindowUI::Close();
    TPListener::Send("didFinishedBanner", banner);
}

void LocalPlatform::javaSendMessageForBanner(const std::string& message) {
    if (bannerWindow) bannerWindow->SetText(message);
}

void LocalPlatform::javaShowBannerTestPopup() {
    PlatformWindowUI::Content content{.title = Say(Texts::banners)};
    Json banners = Read("banners");
    for (auto& entry : banners.items())
        content.choices.push_back({entry.key(), [this, name = entry.key()] { javaShowBanner(name); }});
    PlatformWindowUI::Open("ChoiceUI", std::move(content));
}

void LocalPlatform::javaShowAccountInfo() {
    javaShowAlertAccountInfo(SignedIn() ? Format(Say(Texts::yourPlayerNumber), SignedIn()->platformUID)
                                        : Say(Texts::nobodyIsSignedIn));
}

void LocalPlatform::javaShowAlertAccountInfo(const std::string& message) { Show(Texts::yourAccount, message); }
void LocalPlatform::javaShowSupportView() {
    Show(Texts::help, Format(Say(Texts::whereTheGameIsKept), Folders::Data()));
}
void LocalPlatform::javaShowCouponPopup() { Show(Texts::coupons, Say(Texts::noCoupons)); }

// The game's own pages are at hand; all others are for the player's browser.
void LocalPlatform::javaShowWebview(const std::string& address, bool fullScreen) {
    Json page = Read("pages")[address];
    if (!page.is_null())
        Show(page.value("title", 0), std::string(Assets::Read(page.value("file", "")).value_or("")),
             fullScreen ? "PageUI" : "NoticeUI");
    else if (!Device::OpenUrl(address))
        javaShowAlert(Format(Say(Texts::pageCouldNotBeOpened), address));
}

void LocalPlatform::javaShowAlert(const std::string& message) { MessageBoxUI::Open(MsgType::Ok, message); }
void LocalPlatform::javaShowToastMessage(const std::string& message) { PlatformToastUI::Show(message, "bell"); }

void LocalPlatform::javaShowLogViewer() {
    std::string all;
    for (auto line = lines.rbegin(); line != lines.rend(); ++line) all += *line + "\n";  // the newest first
    Show(Texts::gameLog, all, "PageUI");
}

void LocalPlatform::javaUnlockAchievement(const std::string& code) {
    if (!SignedIn() || SignedIn()->achievements.contains(code)) return;
    Json achievement = Read("achievements")[code];
    if (achievement.is_null()) return;
    if (Keep([&](PlatformRecord& kept) { kept.Find(kept.signedIn)->achievements.insert(code); }))
        PlatformToastUI::Show(Format(Say(Texts::badgeEarned), Say(achievement.value("title", 0))), "trophy");
}

void LocalPlatform::javaResetAchievement(const std::string& code) {
    if (SignedIn()) Keep([&](PlatformRecord& kept) { kept.Find(kept.signedIn)->achievements.erase(code); });
}

void LocalPlatform::javaUpdateLeaderboardScore(const std::string& id, int64_t score) {
    if (!SignedIn()) return;
    Keep([&](PlatformRecord& kept) {
        int64_t& best = kept.Find(kept.signedIn)->scores.try_emplace(id, score).first->second;
        best = std::max(best, score);
    });
}

void LocalPlatform::javaShowAchievementBoard() {
    PlatformWindowUI::Content content{.title = Say(Texts::badges)};
    Json all = Read("achievements");
    for (auto& entry : all.items())
        content.rows.push_back({.title = Say(entry.value().value("title", 0)),
                                .text = Say(entry.value().value("text", 0)),
                                .isEarned = SignedIn() && SignedIn()->achievements.contains(entry.key())});
    content.text = Format(Say(Texts::badgesOfAll), std::ranges::count(content.rows, true, &PlatformRow::isEarned),
                          content.rows.size());
    PlatformWindowUI::Open("BoardUI", std::move(content));
}

// The player's best scores, and everybody who plays on this machine, by what they have earned.
void LocalPlatform::javaShowLeaderBoard() {
    if (!SignedIn()) return Show(Texts::leaders, Say(Texts::nobodyIsSignedIn));
    PlatformWindowUI::Content content{.title = Say(Texts::leaders)};
    for (auto& [id, score] : SignedIn()->scores) content.rows.push_back({id, Format("{0:n0}", score), true});
    auto players = Record().players;
    std::ranges::stable_sort(players, std::greater(), [](auto& player) { return player.achievements.size(); });
    for (size_t all = Read("achievements").size(); auto& player : players)
        content.rows.push_back({NickName(player), Format(Say(Texts::badgesOfAll), player.achievements.size(), all),
                                player.platformUID == Record().signedIn});
    PlatformWindowUI::Open("BoardUI", std::move(content));
}

void LocalPlatform::javaLoginForGameService() {
    if (!SignedIn()) javaShowLoginPopup();
}
