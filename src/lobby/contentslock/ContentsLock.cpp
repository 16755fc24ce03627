#include "lobby/contentslock/ContentsLock.h"

#include "foundation/app/DataCenter.h"
#include "foundation/tables/TableRegister.h"
#include "lobby/account/UserInfo.h"
#include "lobby/contentslock/ContentsLevelingTBL.h"

TABLE(ContentsLevelingTBL)

namespace ContentsLock {
static const bool filled = DataCenter::Inst::Fill<Instance, &DataCenter::Inst::contentsLockMgr>("contentsLockMgr");

bool LockData::levelLockCondition() const { return UserInfo::Inst().account.accountLevel() < unlockLevel; }
bool LockData::isLocked() const { return systemLock() || levelLockCondition(); }

bool IsLock(int contentsID) {
    auto& locks = DataCenter::Inst::contentsLockMgr;
    return locks && locks->IsLock(contentsID);
}

void Instance::Initialize() {
    useUI = true;
    Reset();
}

void Instance::Reset() {
    lstLockData.clear();
    for (auto& row : ContentsLevelingTBL::GetDatas()) {
        LockData lock{LockType::Level, row.contentsID, row.unlockLevel, row.unlockTitleStringID,
                      row.unlockDescStringID};
        if (lock.levelLockCondition()) lstLockData.push_back(lock);
    }
}

void Instance::Merge(int contentsID, const std::string& customDesc) {
    if (contentsID <= 0) return;
    auto lock = std::ranges::find(lstLockData, contentsID, &LockData::contentsID);
    if (lock == lstLockData.end()) {
        lstLockData.push_back({.type = LockType::Custom, .contentsID = contentsID, .customDesc = customDesc});
    } else {
        lock->type = customDesc.empty() ? LockType::Level : LockType::Custom;
        lock->customDesc = customDesc;
    }
}

const LockData* Instance::GetLockData(int contentsID) const {
    auto lock = std::ranges::find(lstLockData, contentsID, &LockData::contentsID);
    return lock == lstLockData.end() ? nullptr : &*lock;
}

// The widest part decides: 10000000 before 10030000 before 10030200.
bool Instance::IsLock(int contentsID) const {
    for (int width = 10'000'000; width; width /= 10) {
        int part = contentsID / width * width;
        if (auto* lock = GetLockData(part)) return lock->isLocked();
        if (part == contentsID) break;
    }
    return false;
}

std::vector<LockData> Instance::GetContentsByCurrentLevel() {
    std::vector<LockData> opened;
    for (auto& lock : lstLockData) {
        if (lock.notifiedLevelUp || lock.unlockLevel != UserInfo::Inst().account.accountLevel()) continue;
        lock.notifiedLevelUp = true;
        opened.push_back(lock);
    }
    return opened;
}
}  // namespace ContentsLock
