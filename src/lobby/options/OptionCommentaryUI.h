#pragma once
#include "foundation/settings/SettingType.h"
#include "lobby/options/OptionPageUI.h"

class Image;
class OptionCommentarySubUI;
class Text;

// Who speaks during a match: those of now, and below them a list of all that folds out.
class OptionCommentaryUI : public OptionItemUI {
public:
    void Apply() override;

private:
    void OnClickOpen();
    void OnClickSelect(int tID);
    void SetActiveSub(bool isOpen);
    void SetSubUIs();
    void Refresh();

    SettingType setting = SettingType::ActionCommentary;
    bool isAction = true;  // two speak; in the highlights only the first
    Ref<Text> label_Caster, label_Explain;
    Ref<Image> sprite_Caster, sprite_Explain;
    Ref<SceneObject> go_Sub, go_Opened, go_Closed;
    std::vector<Ref<OptionCommentarySubUI>> lstUIs;

    FIELDS(OptionItemUI, setting, isAction, label_Caster, label_Explain, sprite_Caster, sprite_Explain, go_Sub,
           go_Opened, go_Closed)
    METHODS(OnClickOpen)
};
