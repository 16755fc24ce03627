#include "lobby/profile/UserInfoPlayPatternHotColdZoneUI.h"

#include "cards/utility/ScreenUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"

COMPONENT(UserInfoPlayPatternHotColdZoneUI)

UserInfoPlayPatternHotColdZoneUI::Ratios UserInfoPlayPatternHotColdZoneUI::GetHotColdRatio(
    const UserPlayPattern& pattern, bool isPitcher, std::optional<bool> isLeft) {
    Ratios ratios;
    for (size_t i = 0; i < ratios.size(); ++i) {
        int total = 0, count = 0;
        for (auto& data : pattern.GetHotColdData()) {
            if (data.isPitcher != isPitcher || (isLeft && data.isLeft != *isLeft)) continue;
            total += data.total[i];
            count += data.count[i];
        }
        ratios[i] = total ? float(count) / float(total) : -1;
    }
    return ratios;
}

void UserInfoPlayPatternHotColdZoneUI::Apply(const Ratios& ratios) {
    constexpr int dark = 8, pale = 2, unseen = 19;  // colours
    for (size_t i = 0; i < ratios.size(); ++i) {
        bool isSeen = ratios[i] >= 0;
        UIUtil::SetText(txtHotColdRatio[i], isSeen ? Format("{0:0.000}", ratios[i]) : "-");
        UIUtil::SetColor(txtHotColdRatio[i], isSeen ? dark : pale);
        if (isSeen)
            UIUtil::SetColor(imgHotCold[i], Manage::Utility::GetHotColdColor(ratios[i]));
        else
            UIUtil::SetColor(imgHotCold[i], unseen);
    }
}
