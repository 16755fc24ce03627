// Who is signed in to the platform, and which accounts lead to their game.
#include <nlohmann/json.hpp>

#include "foundation/AppString.h"
#include "platform/local/LocalPlatform.h"
#include "platform/local/PlatformWindowUI.h"
#include "platform/sdk/TPListener.h"
#include "platform/sdk/TPUser.h"
#include "runtime/base/Format.h"
#include "texts/AppStringTBL.h"
#include "texts/Platform.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
using Login = PlatformRecord::Login;
using enum EResponseCode;
constexpr int guest = 1;

std::string NameOf(int provider) { return TPUser{.provider = std::to_string(provider)}.platformName(); }

void FailLogin(EResponseCode code) { TPListener::Send("didFailedLogin", std::to_string(+code)); }
void CancelLogin() { FailLogin(EResponseCodeLoginCanceled); }

void AddLinks(nlohmann::json& user, const PlatformRecord::Player& player) {
    for (auto [provider, id, email] : {std::tuple{3, "facebookID", "facebookEmail"},
                                       {4, "googlePlayID", "googlePlayEmail"},
                                       {5, "googlePlusID", "googlePlusEmail"}})
        if (auto* linked = player.LoginOf(provider)) {
            user[id] = linked->id;
            user[email] = linked->email;
        }
}
}  // namespace

int LocalPlatform::javaLogin(EPlatformType type) {
    int provider = PlatformRecord::ProviderOf(type);
    if (type == EPlatformType::EPlatformTypeAuto) {
        auto* login = SignedIn() ? SignedIn()->LoginOf(Record().provider) : nullptr;
        if (!login) return -1;
        SignIn(Login(*login));
    } else if (provider == guest) {
        SignIn({guest, "guest", ""});
    } else if (candidate && candidate->provider == provider) {
        SignIn(Login(*candidate));
    } else {
        AskWho(type, Texts::nameStartsAccount, [this](Login login) { SignIn(login); });
    }
    return 0;
}

int LocalPlatform::javaLoginForLink(EPlatformType type, bool checkLinked) {
    if (checkLinked)
        AskWho(type, Texts::yourGameStays, [this](Login login) {
            candidate = std::move(login);
            TPListener::Send("didFinishedLoginForLink");
        });
    else
        Link();
    return 0;
}

void LocalPlatform::javaShowLoginPopup() {
    using enum EPlatformType;
    PlatformWindowUI::Content content{.title = AppString::GetString(Texts::signIn), .onRefuse = CancelLogin};
    for (auto type : {EPlatformTypeGuest, EPlatformTypeFacebook, EPlatformTypeGooglePlus, EPlatformTypeGooglePlay})
        content.choices.push_back({NameOf(PlatformRecord::ProviderOf(type)), [this, type] { javaLogin(type); }});
    PlatformWindowUI::Open("ChoiceUI", std::move(content));
}

void LocalPlatform::javaShowAlertLinkConfirm() {
    if (!candidate) return;
    MessageBoxUI::Open(MsgType::OkCancel, Format(AppString::GetString(Texts::askToLink), candidate->id),
                       [this](MsgID answer) { answer == MsgID::Ok ? Link() : javaRestoreLogin(); });
}

void LocalPlatform::AskWho(EPlatformType type, int whatFollows, Action<Login> onKnown) {
    int provider = PlatformRecord::ProviderOf(type);
    if (!provider)
        return FailLogin(type == EPlatformType::EPlatformTypeApple ? EResponseCodeLoginFailedApple : EResponseCodeFail);
    auto answer = [provider, onKnown](PlatformWindowUI& window) {
        std::string entry = window.Entry();
        if (entry.empty()) return window.SetError(AppString::GetString(Texts::writeTheName));
        onKnown({provider, entry, entry.find('@') == entry.npos ? "" : entry});
    };
    auto window =
        PlatformWindowUI::Open("SignInUI", {.title = Format(AppString::GetString(Texts::signInWith), NameOf(provider)),
                                            .text = AppString::GetString(whatFollows),
                                            .onAccept = answer,
                                            .onRefuse = CancelLogin});
    if (!window) FailLogin(EResponseCodeError);
}

void LocalPlatform::SignIn(const Login& login) {
    auto* owner = Record().Owner(login);
    if (owner && !owner->blockReason.empty()) {
        candidate = login;  // the game will ask why
        return FailLogin(EResponseCodeBlockUser);
    }
    candidate = {};
    auto remember = [&](PlatformRecord& kept) {
        kept.signedIn = (owner ? *owner : kept.Add(login)).platformUID;
        kept.provider = login.provider;
    };
    bool isRemembered = owner && owner == SignedIn() && login.provider == Record().provider;
    // Whoever isn't remembered would lose their game with the next start.
    if (!isRemembered && !Keep(remember)) return FailLogin(EResponseCodeError);
    TPListener::Send("didFinishedLogin");
}

// The account that links keeps the player's game: it takes the place of the guest, who has none any more.
void LocalPlatform::Link() {
    auto login = std::exchange(candidate, {});
    if (!SignedIn() || !login) return FailLogin(EResponseCodeFail);
    if (Record().Owner(*login)) return FailLogin(EResponseCodeResponseAlreadyLinked);
    auto link = [&](PlatformRecord& kept) {
        auto& logins = kept.Find(kept.signedIn)->logins;
        std::erase_if(logins,
                      [&](const Login& old) { return old.provider == guest || old.provider == login->provider; });
        logins.push_back(*login);
        kept.provider = login->provider;
    };
    if (!Keep(link)) return FailLogin(EResponseCodeError);
    TPListener::Send("didFinishedLogin");
}

void LocalPlatform::javaRestoreLogin() {
    candidate = {};
    javaGetAccountLinkStatus();  // who showed the new account goes back to the old one
}

void LocalPlatform::javaLogout() {
    candidate = {};
    bool isOut = Keep([](PlatformRecord& kept) { kept.signedIn.clear(); });
    TPListener::Send(isOut ? "didFinishedLogout" : "didFailedLogout");
}

// While he is still asked whether to link an account, nothing has changed.
void LocalPlatform::javaGetAccountLinkStatus() {
    if (!candidate) TPListener::Send("didFinishedGetAccountLinkStatus");
}

std::string LocalPlatform::javaGetUser() {
    auto* owner = candidate ? Record().Owner(*candidate) : nullptr;
    auto* player = owner ? owner : SignedIn();
    if (!player) return {};
    auto* own = player->LoginOf(Record().provider);
    Login login = candidate ? *candidate : own ? *own : Login();
    nlohmann::json user{{"id", login.id},
                        {"email", login.email},
                        {"provider", std::to_string(login.provider)},
                        {"platformUID", player->platformUID},
                        {"accessTokenPlatform", owner ? "" : player->accessToken},  // not before they are let in
                        {"isLinked", owner ? "1" : ""},
                        {"blockReason", player->blockReason},
                        {"blockStartDate", player->blockStartDate},
                        {"blockEndDate", player->blockEndDate},
                        {"isAgreedPush", Record().isAgreedPush ? "1" : "0"},
                        {"isAgreedNightPush", Record().isAgreedNightPush ? "1" : "0"}};
    AddLinks(user, *player);
    return user.dump();
}
