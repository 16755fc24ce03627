// A part of the game closes while the player is there.
#include "cards/utility/TextUtility.h"
#include "facts/locks/ContentsLevelingTBL.h"
#include "facts/locks/ContentsLock.h"
#include "match/flow/GameInterface.h"
#include "match/flow/Instance.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/lobby/ContentsLocks.h"
#include "texts/Lobby.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"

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
    Net::A_LOCK_MOVE_CONTENTS lock;
    auto result = Net::GProtocol::OnRecv_A_LOCK_MOVE_CONTENTS(packet, lock);
    if (result.isOK() && lock.lockType != +LockType::None) LeadBackToLobby(lock.lockType, lock.contentsID);
    return OrShowFailure(result);
}

RECEIVE(E_CONTENTS_LOCK) {
    auto lock = Net::GProtocol::OnRecv_E_CONTENTS_LOCK(packet);
    LeadBackToLobby(lock.lockType, lock.contentsID);
    return Net::Result::OK();
}
