#include "match/screens/board/MatchHitResultItem.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Tween.h"
#include "ui/UIUtil.h"

COMPONENT(MatchHitResultItem)

void MatchHitResultItem::Show() {
    constexpr float firstSize = 0.6f, seconds = 0.18f;
    SetActive(true);
    object().SetScale(Vec3(firstSize));
    Tween::Scale(rectTransform(), Vec3(1), seconds);
}

void MatchHitResultItem::Hide() { SetActive(false); }

void MatchHitResultItem::SetRecord(std::string_view line) {
    UIUtil::SetActive(go_Record, !line.empty());
    UIUtil::SetText(text_Record, line);
}
