#include "service/lobby/ContentsLocks.h"

#include "account/UserLevelTBL.h"
#include "facts/locks/ContentsLevelingTBL.h"
#include "facts/locks/LockType.h"
#include "protocol/packets/ContentsLockPackets.h"
#include "service/lobby/ClosedContentsTBL.h"
#include "service/server/Handler.h"

namespace Service {
namespace {
using ContentsLock::LockType;

// What an operator has closed for everybody, and why.
const Schema closed("closedContents",
                    {"CREATE TABLE IF NOT EXISTS closedContents (contents INTEGER PRIMARY KEY, reason TEXT NOT NULL)"});
// What he has opened although the table keeps it closed.
const Schema opened("openedContents", {"CREATE TABLE IF NOT EXISTS openedContents (contents INTEGER PRIMARY KEY)"});

// By part of the game, with what an operator says before all else.
std::map<int, std::string> ClosedContents(Session& player) {
    std::map<int, std::string> reasons;
    for (auto& part : ClosedContentsTBL::GetDatas()) reasons[part.contentsID] = part.reason;
    for (auto& [contentsID] : player.store().Rows<int>("SELECT contents FROM openedContents"))
        reasons.erase(contentsID);
    for (auto& [contentsID, reason] :
         player.store().Rows<int, std::string>("SELECT contents, reason FROM closedContents"))
        reasons[contentsID] = reason;
    return reasons;
}

LockType LockOf(Session& player, int contentsID) {
    if (ClosedContents(player).contains(contentsID)) return LockType::Custom;
    auto part = ContentsLevelingTBL::GetData(contentsID);
    auto exp = *player.store().Value<int64_t>("SELECT exp FROM account WHERE id = ?", player.account);
    return part && UserLevelTBL::GetLevel(exp) < part->unlockLevel ? LockType::Level : LockType::None;
}

const Handler list([](Session& player, const Net::R_MAINSCENE_CONTENTS_LOCK_LIST&,
                      Net::A_MAINSCENE_CONTENTS_LOCK_LIST& answer) {
    for (auto& [contentsID, reason] : ClosedContents(player)) answer.locks.push_back({contentsID, reason});
    return S_SUCCESS;
});

// A lock on 10030000 closes everything up to 10039999.
const Handler move([](Session& player, const Net::R_LOCK_MOVE_CONTENTS& asked, Net::A_LOCK_MOVE_CONTENTS& answer) {
    for (int width = 10'000'000; width && answer.lockType == +LockType::None; width /= 10) {
        answer.contentsID = asked.contentsID / width * width;
        answer.lockType = +LockOf(player, answer.contentsID);
    }
    return S_SUCCESS;
});
}  // namespace

void ContentsLocks::MeetAt(Session& player, int contentsID) {
    const auto closed = ClosedContents(player);
    for (int width = 10'000'000; width; width /= 10)
        if (const int part = contentsID / width * width; closed.contains(part))
            return player.Send(Net::E_CONTENTS_LOCK{+LockType::Custom, part});
}
}  // namespace Service
