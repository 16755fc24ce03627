/*
 * Hides a sign far outside the screen on creation, then tries once, after a delay, to find its
 * target by path and move the sign there.
 */
#include "lobby/guide/GuideAttachUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(GuideAttachUI)

void GuideAttachUI::OnCreated() {
    constexpr Vec2 outOfSight{0, 9999};
    if (ui && ui->rect()) ui->rect()->SetPosition(outOfSight);
}

void GuideAttachUI::Attach() {
    if (path.empty()) return;
    // The kept stage is searched before the current scene, so it wins when both have the name.
    Ref<SceneObject> target = Stage::Kept().FindBelow(path[0]);
    if (!target) target = Stage::Scene().FindBelow(path[0]);
    for (size_t i = 1; target && i < path.size(); ++i) target = target->Find(path[i]);
    AttachUI(ui, target, offset);
}

void GuideAttachUI::AttachUI(const Ref<SceneObject>& ui, const Ref<SceneObject>& attachTarget, Vec2 offset) {
    if (!ui || !ui->rect() || !attachTarget || !attachTarget->rect()) return;
    auto& target = *attachTarget->rect();
    // The offset grows with the target's scale on screen: at a length of 2, {10, 5} becomes {20,
    // 10}.
    Vec2 place = target.WorldBox().center() + offset * glm::length(target.ToScreen().x);
    ui->rect()->SetWorldPosition(Vec3(place, 0));
}
