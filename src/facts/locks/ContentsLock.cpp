#include "facts/locks/ContentsLock.h"

#include "account/UserInfo.h"
#include "facts/locks/ContentsLevelingTBL.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/TableRegister.h"

TABLE(ContentsLevelingTBL)

namespace ContentsLock {
constexpr int ciphers = 8;

static const bool contentsLockFilled =
    DataCenter::Inst::Fill<Instance, &DataCenter::Inst::contentsLockMgr>("contentsLockMgr");

bool LockData::levelLockCondition() const { return UserInfo::Inst().account.accountLevel() < unlockLevel; }
bool LockData::isValid() const { return systemLock() || (type == LockType::Level && levelLockCondition()); }

bool IsLock(int contentsID) {
    auto& locks = DataCenter::Inst::contentsLockMgr;
    return locks && locks->IsLock(contentsID);
}

void Instance::Initialize() {
    useUI = true;
    if (!toldLevel) toldLevel = UserInfo::Inst().account.accountLevel();
    Reset();
}

static LockData LockOf(const ContentsLevelingTBLData& row) {
    return {LockType::Level, row.contentsID, row.unlockLevel, row.unlockTitleStringID, row.unlockDescStringID};
}

void Instance::Reset() {
    changed.Raise();
    lstLockData.clear();
    for (auto& row : ContentsLevelingTBL::GetDatas())
        if (auto lock = LockOf(row); lock.levelLockCondition()) lstLockData.push_back(lock);
}

void Instance::Merge(int contentsID, const std::string& customDesc) {
    if (contentsID <= 0) return;
    changed.Raise();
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

int Instance::GetMinValidCipher(int contentsID) {
    for (int cipher = 0, width = 10; cipher < ciphers; ++cipher, width *= 10)
        if (contentsID % width > 0) return cipher;
    return 0;
}

// The widest part decides: 10000000 before 10030000 before 10030200.
bool Instance::IsLock(int contentsID) const {
    int last = GetMinValidCipher(contentsID);
    for (int cipher = ciphers - 1, width = 10'000'000; cipher >= last; --cipher, width /= 10)
        if (auto* lock = GetLockData(contentsID / width * width)) return lock->isValid();
    return false;
}

std::vector<LockData> Instance::TakeOpenedContents() {
    const int before = std::exchange(toldLevel, UserInfo::Inst().account.accountLevel());
    std::vector<LockData> opened;
    for (auto& row : ContentsLevelingTBL::GetDatas())
        if (row.unlockLevel > before && row.unlockLevel <= toldLevel) opened.push_back(LockOf(row));
    return opened;
}
}  // namespace ContentsLock
