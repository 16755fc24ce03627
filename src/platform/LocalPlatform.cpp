/*
 * Plays the platform's part on a desktop: calls come in through the java... methods, the player is
 * asked in PlatformWindowUI or MessageBoxUI, and answers go out as named messages through
 * TPListener::Send. What must outlast the run sits in one PlatformRecord, reached through Record()
 * and written by Keep(). Linking takes two calls: javaLoginForLink with checkLinked true puts the
 * new account into linking, and a call with false moves it into the record. The open banner and
 * the log lines live in memory only.
 */
#include "platform/LocalPlatform.h"

#include <unistd.h>

#include <nlohmann/json.hpp>

#include "foundation/AppString.h"
#include "foundation/timers/InvokeManager.h"
#include "platform/PlatformWindowUI.h"
#include "platform/TPListener.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/device/Device.h"
#include "runtime/device/Folders.h"
#include "runtime/object/Stage.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
using Login = PlatformRecord::Login;
constexpr size_t mostLines = 500;
constexpr int guest = 1;

enum Texts {
    textTerms = 999401,
    textSignIn = 999406,
    textNobody = 999409,
    textLeave = 999410,
    textHelp = 999411,
    textHelpBody = 999412,
    textCoupons = 999413,
    textNoCoupons = 999414,
    textAccount = 999415,
    textAccountBody = 999416,
    textLog = 999417,
    textAchievements = 999418,
    textScores = 999419,
    textNothingYet = 999420,
    textNoFolder = 999421,
};

std::string Say(int id) { return AppString::GetString(id); }

// Empty text turns into the sentence of textNothingYet, so callers can pass on an empty list or a
// missing player as it is.
void Show(int title, const std::string& text) {
    PlatformWindowUI::Open("NoticeUI", {.title = Say(title), .text = text.empty() ? Say(textNothingYet) : text});
}

std::string NameOfProvider(EPlatformType type) {
    switch (type) {
        case EPlatformType::EPlatformTypeFacebook: return "fan pass";
        case EPlatformType::EPlatformTypeGooglePlay: return "season ticket";
        case EPlatformType::EPlatformTypeGooglePlus: return "member card";
        case EPlatformType::EPlatformTypeApple: return "Apple";
        default: return NameOf(type);
    }
}

void FailLogin(EResponseCode code) { TPListener::Send("didFailedLogin", std::to_string(+code)); }
}  // namespace

// Loaded on the first call, then shared by reference. A player pointer taken from it must not be
// used after record is set back to an earlier copy.
PlatformRecord& LocalPlatform::Record() {
    if (!record) record = PlatformRecord::Load();
    return *record;
}

// A failed write is logged and becomes false, but the record in memory keeps its changes. Callers
// that must not run ahead of the disk, such as SignIn, put the old values back themselves.
bool LocalPlatform::Keep() {
    try {
        Record().Save();
        return true;
    } catch (const std::exception& error) {
        Log::Error(error.what());
        return false;
    }
}

// EPlatformTypeAuto succeeds only if signedIn still names a player. For the other types 0 just
// says that the request was taken; how it ended comes through TPListener, perhaps after the player
// has answered a window.
int LocalPlatform::javaLogin(EPlatformType type) {
    if (type == EPlatformType::EPlatformTypeAuto) {
        if (!Record().Find(Record().signedIn)) return -1;
        TPListener::Send("didFinishedLogin");
        return 0;
    }
    int provider = PlatformRecord::ProviderOf(type);
    // The guest's login is the same each time, so SignIn can find that player again until Link
    // removes it. An account just entered for linking is used without asking for it twice.
    if (provider == guest)
        SignIn({guest, "guest", ""});
    else if (linking && linking->provider == provider)
        SignIn(*linking);
    else
        AskWho(type, [this](Login login) { SignIn(std::move(login)); });
    return 0;
}

// The account that links keeps the player's game: it takes the place of the guest, who has none any more.
int LocalPlatform::javaLoginForLink(EPlatformType type, bool checkLinked) {
    if (!checkLinked) {
        Link();
        return 0;
    }
    AskWho(type, [this](Login login) {
        linking = std::move(login);
        TPListener::Send("didFinishedLoginForLink");
    });
    return 0;
}

void LocalPlatform::AskWho(EPlatformType type, Action<Login> onKnown) {
    int provider = PlatformRecord::ProviderOf(type);
    if (!provider) return FailLogin(EResponseCode::EResponseCodeFail);
    // The error keeps the window open for another try. The entry becomes the id, and also the
    // email if it holds an "@": "mia" gives an id and no email, "mia@home" gives both.
    auto answer = [provider, onKnown](PlatformWindowUI& window) {
        std::string entry = window.Entry();
        if (entry.empty())
            window.SetError(Say(textNobody));
        else
            onKnown({provider, entry, entry.find('@') == entry.npos ? "" : entry});
    };
    auto window = PlatformWindowUI::Open(
        "SignInUI", {.title = Format(Say(textSignIn), NameOfProvider(type)), .onAccept = answer, .onRefuse = [] {
                         FailLogin(EResponseCode::EResponseCodeLoginCanceled);
                     }});
    if (!window) FailLogin(EResponseCode::EResponseCodeError);
}

// Takes the player who owns the login, or adds one. The whole record is copied beforehand, so a
// failed write also takes back a player just added; linking is emptied either way.
void LocalPlatform::SignIn(Login login) {
    auto before = Record();
    auto* player = Record().Owner(login);
    if (!player) player = &Record().Add(login);
    Record().signedIn = player->platformUID;
    Record().provider = login.provider;
    linking = {};
    // Whoever isn't remembered would lose their game with the next start.
    if (Keep()) return TPListener::Send("didFinishedLogin");
    record = before;
    FailLogin(EResponseCode::EResponseCodeError);
}

// A refusal leaves linking in place. If the account already has an owner, javaGetUser can
// therefore show that player, and javaLogin with the same provider can switch to them.
void LocalPlatform::Link() {
    auto* player = Record().Find(Record().signedIn);
    if (!player || !linking) return FailLogin(EResponseCode::EResponseCodeFail);
    if (Record().Owner(*linking)) return FailLogin(EResponseCode::EResponseCodeResponseAlreadyLinked);
    auto before = Record();
    // The guest and an older account of the same provider make room. With logins of providers 1
    // and 3 and a new account of provider 3, both go and only the new one remains.
    std::erase_if(player->logins,
                  [&](const Login& login) { return login.provider == guest || login.provider == linking->provider; });
    player->logins.push_back(*linking);
    Record().provider = linking->provider;
    if (Keep()) {
        // Emptied only once the write has succeeded, so after a failure the same account can be
        // linked again without asking.
        linking = {};
        return TPListener::Send("didFinishedLogin");
    }
    record = before;
    FailLogin(EResponseCode::EResponseCodeError);
}

void LocalPlatform::javaRestoreLogin() {
    // This comes first because a listener that calls javaGetUser on the message would otherwise
    // still get the account being dropped.
    linking = {};
    javaGetAccountLinkStatus();  // who showed the new account goes back to the old one
}

void LocalPlatform::javaLogout() {
    linking = {};
    // Players and their logins stay in the record, so a later sign-in finds them again. If the
    // write fails, the old value returns and the player stays signed in.
    std::string before = std::exchange(Record().signedIn, "");
    if (Keep()) return TPListener::Send("didFinishedLogout");
    Record().signedIn = before;
    TPListener::Send("didFailedLogout");
}

void LocalPlatform::javaGetAccountLinkStatus() { TPListener::Send("didFinishedGetAccountLinkStatus"); }

// Empty without a signed-in player, even when linking is set. With linking, the id, email and
// provider are those of the new account, while platformUID and token come from the player who owns
// it already, or else from the one signed in.
std::string LocalPlatform::javaGetUser() {
    auto* player = Record().Find(Record().signedIn);
    if (!player) return {};
    auto* own = player->LoginOf(Record().provider);
    Login login = linking ? *linking : own ? *own : Login();
    auto* owner = linking ? Record().Owner(*linking) : nullptr;
    auto& shown = owner ? *owner : *player;
    nlohmann::json user{{"id", login.id},
                        {"email", login.email},
                        {"provider", std::to_string(login.provider)},
                        {"platformUID", shown.platformUID},
                        {"accessTokenPlatform", shown.accessToken},
                        {"isLinked", owner ? "1" : ""},
                        {"isAgreedPush", Record().isAgreedPush ? "1" : "0"},
                        {"isAgreedNightPush", Record().isAgreedNightPush ? "1" : "0"}};
    // Fields appear only for providers this player has a login for. A row that names no email
    // field writes just the id.
    for (auto [provider, id, email] : {std::tuple{3, "facebookID", "facebookEmail"},
                                       {4, "googlePlayID", "googlePlayEmail"},
                                       {5, "googlePlusID", "googlePlusEmail"},
                                       {6, "appleID", ""}})
        if (auto* linked = shown.LoginOf(provider)) {
            user[id] = linked->id;
            if (*email) user[email] = linked->email;
        }
    return user.dump();
}

void LocalPlatform::javaShowAccountInfo() {
    auto* player = Record().Find(Record().signedIn);
    Show(textAccount, player ? Format(Say(textAccountBody), player->platformUID) : "");
}

// On a desktop the game needs nothing but a place for its data.
void LocalPlatform::javaShowPermissionAlert() {
    std::string folder = Folders::Data();
    if (access(folder.c_str(), W_OK) == 0) return TPListener::Send("didAllowedPermissions", "true");
    MessageBoxUI::Open(MsgType::Ok, Format(Say(textNoFolder), folder),
                       [](MsgID) { TPListener::Send("didAllowedPermissions", "false"); });
}

// With a consent given, an agreement stored earlier is answered at once, whatever its text. An
// empty consent opens the window even then, and accepting leaves the stored agreement alone.
void LocalPlatform::javaShowAgreementView(const std::string& consent) {
    if (!Record().agreement.empty() && !consent.empty()) return TPListener::Send("didAgreedTerms");
    auto accept = [this, consent](PlatformWindowUI& window) {
        if (!consent.empty()) Record().agreement = consent;
        Record().isAgreedPush = window.wantsPush();
        Record().isAgreedNightPush = window.wantsNightPush();
        Keep();
        TPListener::Send("didAgreedTerms");
    };
    auto refuse = [this] {
        TPListener::Send("didTerminateApp");
        javaExitApp();
    };
    auto terms = Assets::Read("texts/terms.txt");
    PlatformWindowUI::Open(
        "TermsUI",
        {.title = Say(textTerms), .text = std::string(terms.value_or("")), .onAccept = accept, .onRefuse = refuse});
}

// Withdrawing consent takes the night consent with it; agreeing again does not bring that one
// back.
void LocalPlatform::javaAgreePushNotification(bool agree) {
    Record().isAgreedPush = agree;
    if (!agree) Record().isAgreedNightPush = false;
    Keep();
    TPListener::Send("didFinishedAgreedPush");
}

void LocalPlatform::javaAgreeNightPushNotification(bool agree) {
    Record().isAgreedNightPush = agree;
    Keep();
    TPListener::Send("didFinishedAgreedPush");
}

void LocalPlatform::javaSendLocalPushNotification(int seconds, const std::string& message) {
    InvokeManager::Inst().Invoke(
        "LocalPush " + message, [this, message] { javaShowToastMessage(message); }, seconds);
}

// What the maker of the game wants to tell stands in content/platform/banners.json, by the name of the banner.
void LocalPlatform::javaShowBanner(const std::string& name) {
    // This question isn't kept in banner, so javaIsOpenedBanner doesn't count it. Cancel sends
    // nothing.
    if (name == "end") {
        MessageBoxUI::Open(MsgType::OkCancel, Say(textLeave), [](MsgID answer) {
            if (answer == MsgID::Ok) TPListener::Send("didFinishedBanner", "end");
        });
        return;
    }
    banner = name;
    auto banners = Assets::Read("platform/banners.json");
    // Without the file this is an empty object, so no name is found and EndBanner answers at once.
    // banner is set before that, because EndBanner sends it.
    auto all = nlohmann::json::parse(banners.value_or("{}"));
    auto found = all.find(name);
    if (found == all.end()) return EndBanner();
    std::string link = found->value("link", "");
    PlatformWindowUI::Open("BannerUI", {.title = Say(found->value("title", 0)),
                                        .text = Say(found->value("text", 0)),
                                        .onAccept = [link](auto&) { TPListener::Send("didReceivedBannerLink", link); },
                                        .onRefuse = [this] { EndBanner(); }});
}

// The platform's windows share one place: without this check, the call could shut a sign-in or
// terms window. Close() doesn't run onRefuse, so EndBanner has to be called here.
void LocalPlatform::javaCloseBanner() {
    if (banner.empty()) return;
    PlatformWindowUI::Close();
    EndBanner();
}

// std::exchange empties banner before Send runs, so a listener that asks javaIsOpenedBanner
// already gets false.
void LocalPlatform::EndBanner() { TPListener::Send("didFinishedBanner", std::exchange(banner, "")); }

void LocalPlatform::javaShowSupportView() { Show(textHelp, Format(Say(textHelpBody), Folders::Data())); }
void LocalPlatform::javaShowCouponPopup() { Show(textCoupons, Say(textNoCoupons)); }
void LocalPlatform::javaShowWebview(const std::string& address) { Device::OpenUrl(address); }
void LocalPlatform::javaShowAlert(const std::string& message) { MessageBoxUI::Open(MsgType::Ok, message); }
void LocalPlatform::javaShowToastMessage(const std::string& message) { MessageBoxUI::Open(MsgType::Ok, message); }

void LocalPlatform::javaShowLogViewer() {
    std::string all;
    for (auto line = lines.rbegin(); line != lines.rend(); ++line) all += *line + "\n";  // the newest first
    Show(textLog, all);
}

void LocalPlatform::javaPushLog(const std::string& line) {
    Log::Note(line);
    lines.push_back(line);
    if (lines.size() > mostLines) lines.pop_front();
}

void LocalPlatform::javaUnlockAchievement(const std::string& code) {
    if (!code.empty() && Record().achievements.insert(code).second) Keep();
}

void LocalPlatform::javaResetAchievement(const std::string& code) {
    if (Record().achievements.erase(code)) Keep();
}

// A new id starts at 0, so its first score must be above 0 to be saved. With a best of 120,
// another 120 returns early and 121 is written.
void LocalPlatform::javaUpdateLeaderboardScore(const std::string& id, int64_t score) {
    int64_t& best = Record().scores[id];
    if (score <= best) return;
    best = score;
    Keep();
}

void LocalPlatform::javaShowAchievementBoard() {
    std::string all;
    for (auto& code : Record().achievements) all += code + "\n";
    Show(textAchievements, all);
}

void LocalPlatform::javaShowLeaderBoard() {
    std::string all;
    for (auto& [id, score] : Record().scores) all += id + ": " + std::to_string(score) + "\n";
    Show(textScores, all);
}

std::string LocalPlatform::javaGetServiceMode() const {
    switch (serviceMode) {
        case EServiceMode::EServiceModeReal: return "real";
        case EServiceMode::EServiceModeBeta: return "beta";
        default: return "alpha";
    }
}

void LocalPlatform::javaExitApp() { Stage::Quit(); }
