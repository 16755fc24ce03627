#include "lobby/profile/ScreenUtility.h"

#include "foundation/tables/ContentsColorTBL.h"

namespace Manage {
Color Utility::GetHotColdColor(float value) {
    if (value < 0) return ContentsColorTBL::GetColor(3);
    bool isHot = value > 0.3f;
    return ContentsColorTBL::GetColor(isHot ? 22 : 14).WithAlpha(isHot ? value : value + 0.3f);
}
}  // namespace Manage
