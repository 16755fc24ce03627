/*
 * Fills one zone picture and one ratio text for each entry of the ratios, matched by index, so
 * both lists need at least as many entries as there are ratios.
 */
#include "lobby/profile/UserInfoPlayPatternHotColdZoneUI.h"

#include "lobby/profile/ScreenUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"

COMPONENT(UserInfoPlayPatternHotColdZoneUI)

void UserInfoPlayPatternHotColdZoneUI::Apply(const UserPlayPattern::Ratios& ratios) {
    constexpr float unseenAlpha = 0.14f;  // a part without balls mustn't outshine the others
    for (size_t i = 0; i < ratios.size(); ++i) {
        // A negative ratio marks a part without balls. It reads "-" and its colour is faded, while
        // a ratio of 0 still counts as seen.
        bool isSeen = ratios[i] >= 0;
        Color color = Manage::Utility::GetHotColdColor(ratios[i]);
        UIUtil::SetText(txtHotColdRatio[i], isSeen ? Format("{0:.000}", ratios[i]) : "-");
        UIUtil::SetColor(imgHotCold[i], isSeen ? color : color.WithAlpha(unseenAlpha));
    }
}
