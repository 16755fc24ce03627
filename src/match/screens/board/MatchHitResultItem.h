#pragma once
#include "engine/core/EngineTypes.h"
#include "ui/UIBase.h"

class Image;
class Text;

// The banner of one ruling. It springs up, and its timer takes it away.
class MatchHitResultItem : public UIBase {
public:
    Match::TurnResult enum_Result = Match::TurnResult::Max;

    void Show();
    void Hide();
    void SetRecord(std::string_view line);  // none for an empty one

protected:
    void OnLateFrame() override;
    void OnHidden() override;

private:
    Ref<Image> word;
    Ref<SceneObject> go_Record;
    Ref<Text> text_Record;

    FIELDS(UIBase, enum_Result, word, go_Record, text_Record)
};
