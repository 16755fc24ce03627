// The room of a quick match: what it does once the service has told something.
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "modes/quickmatch/room/QuickMatchFriendScene.h"
#include "modes/quickmatch/room/QuickMatchUserScene.h"
#include "modes/quickmatch/scene/QuickMatchResultScene.h"
#include "modes/quickmatch/scene/QuickMatchSceneX.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/LadderPlayPackets.h"
#include "protocol/packets/MatchPackets.h"
#include "protocol/packets/MatchRoomPackets.h"
#include "protocol/packets/QuickMatchPackets.h"
#include "texts/QuickMatch.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
using namespace Net;

// For the place that the player sees, when it is one.
template <class Place>
void After(std::initializer_list<uint16_t> told, void (*act)(Place&, bool isOK)) {
    for (auto id : told)
        DataGlobalProtocol::Received(id).Add([=](const Result& result) {
            if (auto place = QuickMatchSceneX::Current<Place>()) act(*place, result.isOK());
        });
}

// Whoever was found waits in the room.
void GoToOpponent(const Result&) {
    auto mode = DataCenter::QuickMatchManagerX::Get().matchInfo.foundFor;
    if (mode != QuickMatch::Mode::Max)
        AppScene::LoadSubScene(SceneType::QuickMatchSceneX, +QuickMatchSubSceneX::SetUpOf(mode));
}

// Also at another tab; but who has left the quick match knows it.
void TellSearchEnded(const Result& result) {
    if (result.isOK() && AppScene::scene<QuickMatchSceneX>()) MessageBoxUI::Open(MsgType::Ok, Texts::noOpponentFound);
}

const bool hearsOfQuickRoom = [] {
    using Room = QuickMatchRoomScene;
    using Search = QuickMatchUserScene;
    const auto searchEnds = {A_QUICKMATCH_RANDOM_Q_CANCEL::id, E_QUICKMATCH_RANDOM_Q_CANCEL::id};
    DataGlobalProtocol::Received(E_MATCH_MATCHING::id).Add(GoToOpponent);
    for (auto id : searchEnds) DataGlobalProtocol::Received(id).Add(TellSearchEnded);

    After<Room>({A_USER_JOIN::id, A_NETWORKMATCH_LOAD_USERLINEUP_DATA::id}, [](Room& room, bool isOK) {
        if (!isOK) room.LeaveRoom();  // or it would ask for that lineup again
    });
    After<Room>({E_NETWORKMATCH_LOAD_USERLINEUP_DATA::id}, [](Room& room, bool) { room.SendMyLineup(); });
    After<QuickMatchFriendScene>({E_NETWORKMATCH_MATCH_ENTER::id},
                                 [](QuickMatchFriendScene& room, bool) { room.OnFriendCame(); });
    After<Room>({E_MATCHROOM_READY::id}, [](Room& room, bool isOK) {
        if (isOK) room.OnReady();
    });
    After<Room>({E_MATCHROOM_EXPEL::id}, [](Room&, bool) { MessageBoxUI::Open(MsgType::Ok, Texts::hostSentYouAway); });
    After<Room>({E_MATCHROOM_DESTROY::id}, [](Room& room, bool isOK) {
        if (isOK) room.OnLostRoom();
    });
    After<Search>({A_QUICKMATCH_RANDOM_Q_JOIN::id}, [](Search& search, bool isOK) {
        if (isOK) search.OnSearch(true);
    });
    After<Search>(searchEnds, [](Search& search, bool isOK) {
        if (isOK) search.OnSearch(false);
    });
    After<QuickMatchResultScene>({A_QUICKMATCH_AI_MATCH_END::id, E_NETWORKMATCH_MATCH_END_QUICKMATCH::id},
                                 [](QuickMatchResultScene& result, bool) { result.Refresh(); });
    return true;
}();
}  // namespace
