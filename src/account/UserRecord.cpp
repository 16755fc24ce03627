/*
 * Clears what was played in a mode, each part by its own Reset.
 */
#include "account/UserRecord.h"

void User::Record::Reset() {
    playPattern.Reset();
    pitcherRecord.Reset();
    batterRecord.Reset();
}
