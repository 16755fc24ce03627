#include "startup/login/LoginMessages.h"

#include "foundation/AppString.h"
#include "net/NetworkManager.h"
#include "runtime/driver/App.h"
#include "texts/AppStringTBL.h"
#include "texts/Saves.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/SystemMessageBoxUI.h"

namespace LoginMessages {
namespace {
bool playsAtFriends() { return !App::options().join.empty(); }

// Who waits for his friend to open his game presses it more than once.
std::string WayBack() { return AppString::GetString(playsAtFriends() ? Texts::tryAgain : Texts::okAtStart); }

void BackToLogo(int text, int title) {
    MessageBoxUI::Open({.msg = AppString::GetString(text),
                        .onMessage = [](MsgID) { ToLogo(); },
                        .title = AppString::GetString(title),
                        .ok = WayBack()});
}
}  // namespace

void ToLogo() { AppScene::Load(SceneType::LogoScene, true); }

void Ask(int text, Action<> onOk, Action<> onCancel) {
    Ask(AppString::GetString(text), titleLogin, std::move(onOk), std::move(onCancel));
}

void Ask(const std::string& text, int title, Action<> onOk, Action<> onCancel) {
    MessageBoxUI::Open(
        {.msgType = MsgType::OkCancel,
         .msg = text,
         .onMessage = [=](MsgID answer) { answer == MsgID::Ok ? onOk() : onCancel(); },
         .title = AppString::GetString(title),
         .ok = AppString::GetString(title == titleLogin ? Texts::okAtLogin : Texts::okAtStart),
         .cancel = AppString::GetString(title == titleLogin ? Texts::cancelAtLogin : Texts::cancelAtStart)});
}

void Offline() {
    BackToLogo(playsAtFriends() ? Texts::friendDoesNotAnswer : Texts::cannotGetFiles, Texts::noConnection);
}
void NoRoom() { BackToLogo(Texts::noRoomOnDisk, titleGame); }

void StopWith(const std::string& text, int title) {
    NetworkManager::Inst().Disconnect(SERVER_TYPE::GSERVER);  // so that no other message takes the place of this one
    SystemMessageBoxUI::Open({.msg = text, .onOk = ToLogo, .title = AppString::GetString(title), .ok = WayBack()});
}

void NoAnswer() { StopWith(playsAtFriends() ? Texts::friendDoesNotAnswer : Texts::noGameService); }
void StopWith(int text) { StopWith(AppString::GetString(text)); }
}  // namespace LoginMessages
