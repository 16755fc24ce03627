/*
 * Makes an icon from a template below the given parent, or below the scene when there is none, and
 * centres it; the 240 variant only supplies the template.
 */
#include "ui/widgets/ItemIcons.h"

#include "foundation/resources/AppResc.h"
#include "runtime/ui/LayoutRect.h"

Ref<UnitIconUI> Items::Utility::CreateItemIcon(const Ref<SceneObject>& iconTemplate, const Ref<SceneObject>& parent) {
    auto icon = UIBase::MakeUIWithPrefab<UnitIconUI>(parent ? parent : &Stage::Scene(), iconTemplate);
    if (icon) icon->rectTransform()->SetPosition(Vec2(0));
    return icon;
}

Ref<UnitIconUI> Items::Utility::CreateItemIcon240(const Ref<SceneObject>& parent) {
    return CreateItemIcon(AppResc::ItemIcon_240(), parent);
}
