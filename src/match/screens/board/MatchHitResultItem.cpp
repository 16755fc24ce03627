#include "match/screens/board/MatchHitResultItem.h"

#include "match/presentation/players/FieldCast.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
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

// The word, and the line below it where there is one.
void MatchHitResultItem::OnLateFrame() {
    const auto cast = FieldCast::Current();
    if (!cast) return;
    const Box line = go_Record->rect()->WorldBox();
    cast->covered = {{line.min.x, go_Record->Active() ? line.min.y : line.max.y}, {line.max.x, Screen::size().y}};
}

void MatchHitResultItem::OnHidden() {
    if (const auto cast = FieldCast::Current()) cast->covered = {};
}

void MatchHitResultItem::Hide() { SetActive(false); }

void MatchHitResultItem::SetRecord(std::string_view line) {
    UIUtil::SetActive(go_Record, !line.empty());
    UIUtil::SetText(text_Record, line);
}
