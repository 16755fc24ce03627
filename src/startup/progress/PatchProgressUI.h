#pragma once
#include <string_view>

#include "runtime/object/Record.h"
#include "runtime/object/SceneObject.h"

class Slider;
class Text;

// One bar, and how full it is in words.
class PatchProgressUI : public Record {
public:
    void SetActive(bool value);
    void Set(float value, std::string_view text);

private:
    Ref<SceneObject> root;
    Ref<Slider> slider;
    Ref<Text> text_State;

    FIELDS(Record, root, slider, text_State)
};
