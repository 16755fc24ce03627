#pragma once
#include "protocol/packets/As.h"

// The player steps into a place: visits are counted, and what is new there is told.
namespace Net {
using N_MAINSCENE_ENTER = As<20200>;
using N_ACCOUNT_ENTER_EMBLEM = As<20402>;
using N_ACCOUNT_ENTER_SKIN = As<20500>;
using N_QUICKMATCH_ENTER = As<21001>;
using N_MYCLUB_ENTER = As<23003>;
using N_MYCLUB_MANAGEMENT_ENTER = As<23101>;
using N_MYCLUB_MANAGEMENT_HEADCOACH_ENTER = As<23400>;
using N_MYCLUB_MANAGEMENT_STAFF_ENTER = As<23500>;
using N_MYCLUB_SCOUTER_ENTER = As<23503>;
using N_MYCLUB_TEAMDECK_ENTER = As<23609>;
using N_MYCLUB_TRAINING_RESET_ENTER = As<23702>;
}  // namespace Net
