#pragma once
#include "runtime/base/Enum.h"

namespace Mastery {
ENUM(Type, None, MyClub, Challenge, League, Roleplaying, Max)  // its pages
ENUM(EffectType, None, AdviceOfScouter, AdviceOfInstructor, MasterOfNegotiation, TaxSaving, ShowMeTheMoney,
     AdviceOfVeteran, Max)
}  // namespace Mastery
