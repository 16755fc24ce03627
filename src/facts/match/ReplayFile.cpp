/*
 * Builds the path of a replay from mode, sub-mode and account, so a later match of the same kind
 * on the same account gets the same path.
 */
#include "facts/match/ReplayFile.h"

#include "account/UserInfo.h"
#include "runtime/base/Files.h"
#include "runtime/base/Format.h"
#include "runtime/device/Folders.h"

namespace ReplayStream {
std::string FilePath(Match::GameMode mode, Match::GameSubMode subMode) {
    return Format("{0}/Replay-{1}-{2}-{3}.txt", Folders::Data(), +mode, +subMode, UserInfo::Inst().accountID());
}

bool IsFile(Match::GameMode mode, Match::GameSubMode subMode) { return Files::Exists(FilePath(mode, subMode)); }
}  // namespace ReplayStream
