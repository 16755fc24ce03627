/*
 * Ties one Button to an action that can be replaced: Init hooks up the click, and each Apply swaps
 * label, action and sound without touching that hook.
 */
#pragma once
#include <optional>

#include "cards/MoneyType.h"
#include "presentation/sound/SoundIds.h"
#include "ui/UIBase.h"

class Button;
class Image;
class Text;

// A button that says what it does, and what it costs.
class UnitButton : public UIBase {
public:
    void Init() override;
    // Hides a price that an earlier call has shown.
    void Apply(std::string_view name, Action<> newAction, UIEffectSound clickSound);
    void Apply(std::string_view name, MoneyType moneyType, int64_t moneyValue, Action<> newAction,
               UIEffectSound clickSound);
    void SetEnable(bool bEnable);

private:
    void OnClick();

    Ref<Button> button_Object;
    Ref<Text> text_Name, text_MoneyText;
    Ref<SceneObject> go_MoneyGroup;
    Ref<Image> image_MoneyIcon;
    // Empty until the first Apply; until then a click plays nothing.
    std::optional<UIEffectSound> uiSound;
    Action<> onAction;

    FIELDS(UIBase, button_Object, text_Name, text_MoneyText, go_MoneyGroup, image_MoneyIcon)
};
