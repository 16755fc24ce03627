#include "protocol/lobby/ContentsLocks.h"

#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/locks/ContentsLock.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"

namespace Net::GProtocol {
Result OnSend_R_MAINSCENE_CONTENTS_LOCK_LIST() { return Request(R_MAINSCENE_CONTENTS_LOCK_LIST()); }
Result OnSend_R_MOVE_CONTENTS(int contentsID) { return Request(R_LOCK_MOVE_CONTENTS{contentsID}); }

Result OnRecv_A_LOCK_MOVE_CONTENTS(PacketRead& packet, A_LOCK_MOVE_CONTENTS& lock) { return Answer(packet, lock); }
E_CONTENTS_LOCK OnRecv_E_CONTENTS_LOCK(PacketRead& packet) {
    ShowWaiting(false);
    ContentsLock::Instance::changed.Raise();
    return ReadFields<E_CONTENTS_LOCK>(packet);
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;
RECEIVE(A_MAINSCENE_CONTENTS_LOCK_LIST) {
    Net::A_MAINSCENE_CONTENTS_LOCK_LIST answer;
    auto result = Net::Answer(packet, answer);
    if (result.isOK()) {
        auto& locks = *DataCenter::Inst::contentsLockMgr;
        locks.Reset();
        for (auto& lock : answer.locks) locks.Merge(lock.contentsID, lock.customDesc);
        BehaviorFlagManager::Inst().AddConditionCount(BehaviorFlagManager::BehaviorFlag::ENTER_SCENE_MAINMENU);
    }
    return OrShowFailure(result);
}
