#include "startup/login/SaveMessages.h"

#include "foundation/AppString.h"
#include "foundation/WhenText.h"
#include "platform/bridge/BridgeSDK.h"
#include "platform/sdk/TPSDK.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/device/Folders.h"
#include "runtime/driver/App.h"
#include "runtime/object/Guard.h"
#include "startup/login/LoginMessages.h"
#include "texts/Saves.h"
#include "ui/boxes/MessageBoxUI.h"

namespace SaveMessages {
namespace {
std::string Say(int text) { return AppString::GetString(text); }

// The back key is no answer: it leaves the game, and the next start asks again.
void Ask(const std::string& question, int yes, int no, Action<> onYes, Action<> onNo) {
    MessageBoxUI::Open({.msgType = MsgType::OkAction,
                        .msg = question,
                        .onMessage =
                            [=](MsgID answer) {
                                if (answer == MsgID::Cancel) return BridgeSDK::ForceQuit();
                                answer == MsgID::Ok ? onYes() : onNo();
                            },
                        .title = Say(LoginMessages::titleGame),
                        .ok = Say(yes),
                        .action = Say(no),
                        .hasCloseButton = false});
}

Action<> StartWith(SaveChoice choice, const Action<>& onReady) {
    return [=] { Tell(GameService::Start(choice), onReady); };
}

void OfferCopy(int64_t madeAt, const Action<>& onReady) {
    const auto goBack = StartWith(SaveChoice::GoBack, onReady);
    if (madeAt)
        Ask(Format(Say(Texts::askToGoBack), WhenText(DateTime::FromUnix(double(madeAt)))), Texts::useCopy,
            Texts::leaveGameAsItIs, goBack, BridgeSDK::ForceQuit);
    else
        Ask(Say(Texts::askToGoOnWithRest), Texts::goOnWithRest, Texts::leaveGameAsItIs, goBack, BridgeSDK::ForceQuit);
}

void OfferReplaced(int64_t keptAt, const Action<>& onReady) {
    Ask(Format(Say(Texts::askWhichClub), WhenText(DateTime::FromUnix(double(keptAt)))), Texts::backToKeptClub,
        Texts::useOtherFile, StartWith(SaveChoice::GoBack, onReady), StartWith(SaveChoice::GoOn, onReady));
}

// The clubs are offered one after the other.
void Offer(std::vector<GameService::LostClub> clubs, const TPUser& player, const Action<>& onDone) {
    if (clubs.empty()) return onDone();
    const auto club = clubs.front();
    clubs.erase(clubs.begin());
    Ask(
        Format(Say(Texts::isLostClubYours), club.name, WhenText(club.lastVisit)), Texts::takeUpClub, Texts::notMyClub,
        [=] {
            Guarded("the login", "taking up a club", [&] { GameService::TakeUp(club, player); });
            onDone();
        },
        [=] { Offer(clubs, player, onDone); });
}
}  // namespace

void Tell(const GameService::Started& service, Action<> onReady) {
    switch (service.state) {
        case ServiceState::Ready: return onReady();
        case ServiceState::Alone:
            MessageBoxUI::Open(MsgType::Ok, Format(Say(Texts::friendsCannotJoin), service.number),
                               [onReady](MsgID) { onReady(); });
            return;
        case ServiceState::Unfound:
            MessageBoxUI::Open(MsgType::Ok, Format(Say(Texts::friendsCannotFindYou), App::options().listen),
                               [onReady](MsgID) { onReady(); });
            return;
        case ServiceState::Damaged: return OfferCopy(service.number, onReady);
        case ServiceState::Replaced: return OfferReplaced(service.number, onReady);
        case ServiceState::Newer: return LoginMessages::StopWith(Texts::savedByNewerVersion);
        case ServiceState::InUse: return LoginMessages::StopWith(Texts::clubIsOpenElsewhere);
        case ServiceState::NoAccess:
            return LoginMessages::StopWith(Format(Say(Texts::cannotSaveClub), Folders::Data()));
        case ServiceState::NoRoom: return LoginMessages::StopWith(Texts::noRoomOnDisk);
        case ServiceState::Failed: return LoginMessages::StopWith(Texts::serviceCannotStart);
        case ServiceState::Unproven:
            return Ask(Say(Texts::isFileFromYourFriend), Texts::beginAnewThere, Texts::leaveGameAsItIs, onReady,
                       BridgeSDK::ForceQuit);
    }
}

void OfferLostClubs(Action<> onDone) {
    const auto player = TPSDK::getUser();
    try {
        if (player) return Offer(GameService::LostClubs(*player), *player, onDone);
    } catch (const std::exception& error) {
        Log::Error(error.what());  // the login will tell when the service has ended
    }
    onDone();
}
}  // namespace SaveMessages
