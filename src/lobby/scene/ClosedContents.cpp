// A part of the game closes while the player is there.
#include "cards/utility/TextUtility.h"
#include "facts/locks/ContentsLevelingTBL.h"
#include "facts/locks/ContentsLock.h"
#include "match/flow/GameInterface.h"
#include "match/flow/Instance.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/ContentsLockPackets.h"
#include "texts/Lobby.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/locks/ContentsLockUIManager.h"

using ContentsLock::LockType;
using DataGlobalProtocol::OrShowFailure;

static std::string GetReason(int lockType, int contentsID) {
    auto part = ContentsLevelingTBL::GetData(contentsID);
    if (lockType != +LockType::Level || !part) return Manage::Utility::GetString(Texts::partOfGameIsClosed);
    return Manage::Utility::GetStringFormat(Texts::opensAtLevel, Manage::Utility::GetString(part->unlockTitleStringID),
                                            part->unlockLevel);
}

static void LeadBackToLobby(int lockType, int contentsID) {
    if (Match::Instance::isValid()) Match::Instance::gameInterface().OnPause(true);
    MessageBoxUI::Open(MsgType::Ok, GetReason(lockType, contentsID), [](MsgID) {
        if (!Match::Instance::isValid()) return AppScene::Load(SceneType::MainMenuScene, true);
        Match::Instance::gameInterface().OnPause(false);
        Match::Instance::gameInterface().OnGameExitToMainMenu();
    });
}

RECEIVE(A_LOCK_MOVE_CONTENTS) {
    Net::A_LOCK_MOVE_CONTENTS answer;
    auto result = Net::Answer(packet, answer);
    if (result.isOK() && answer.lockType != +LockType::None) LeadBackToLobby(answer.lockType, answer.contentsID);
    return OrShowFailure(result);
}

RECEIVE(E_CONTENTS_LOCK) {
    auto event = ReadFields<Net::E_CONTENTS_LOCK>(packet);
    Net::ShowWaiting(false);
    LeadBackToLobby(event.lockType, event.contentsID);
    ContentsLockUIManager::Refresh();
    return Net::Result::OK();
}
