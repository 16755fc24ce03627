#pragma once
#include <string>

#include "cards/ConditionState.h"
#include "runtime/object/Ref.h"

class Image;

namespace Card::Utility {
std::string GetConditionName(ConditionState state);
void SetConditionIcon(const Ref<Image>& image, ConditionState state);  // one without a sign leaves it as it is
}  // namespace Card::Utility
