#pragma once
#include <string>
#include <vector>

#include "facts/locks/LockType.h"
#include "runtime/object/Signal.h"

// Parts of the game that are closed until the player's level opens them, or while the service says so. They are named
// by the numbers of AppMove: a lock on 10030000 closes everything from 10030000 to 10039999.
namespace ContentsLock {
struct LockData {
    bool isValid() const;  // it is in force
    bool systemLock() const { return type == LockType::Custom || type == LockType::System; }
    bool levelLockCondition() const;

    LockType type = LockType::None;
    int contentsID = 0;
    int unlockLevel = 0;
    int unlockTitleID = 0, unlockDescID = 0;
    std::string customDesc;  // the service's reason
};

class Instance {
public:
    static inline Signal changed;

    void Initialize();  // with the lobby; nothing shows a lock before
    void Reset();       // what the player's level doesn't open yet
    // What the service says of one part. Without a reason the level decides again.
    void Merge(int contentsID, const std::string& customDesc);

    bool IsLock(int contentsID) const;
    static int GetMinValidCipher(int contentsID);       // the place of its last digit that isn't 0: 2 for 10030200
    const LockData* GetLockData(int contentsID) const;  // of exactly that number
    // What has opened since the player was last told; he may have risen by several levels. Now he is told.
    std::vector<LockData> TakeOpenedContents();

    std::vector<LockData> lstLockData;
    int toldLevel = 0;  // the level that he knows of
    bool useUI = false;
};

bool IsLock(int contentsID);  // of the player's own game
}  // namespace ContentsLock
