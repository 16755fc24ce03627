#pragma once
#include "runtime/ui/Selectable.h"

class DropdownLayer;
class Text;
struct Sprite;

// Shows one of several options; a touch opens the list of all. The list is a copy of a hidden template in which the
// object of `itemText` has a toggle at or above it: that is the item, copied for each option.
class Dropdown : public Selectable {
public:
    struct Option {
        std::string text;
        Shared<Sprite> picture;
    };

    Event<int> onChange;

    const std::vector<Option>& Options() const { return options; }
    void SetOptions(std::vector<Option> value);  // a value beyond them becomes the last one
    void SetOptions(const std::vector<std::string>& texts);
    int Value() const { return value; }
    void SetValue(int newValue);  // raises onChange when it changes

    void Show();
    void Hide();
    bool isOpen() const { return bool(layer); }
    // Each option's item, while the list is open.
    const std::vector<Ref<Toggle>>& items() const { return items_; }

    bool OnPointerClick(const Pointer& pointer) override;
    bool OnKey(std::string_view key, bool control, bool shift) override;

    Ref<LayoutRect> listTemplate;
    Ref<Text> captionText, itemText;
    Ref<Image> captionImage, itemImage;
    Ref<SceneObject> openMark, closedMark, lockMark;  // shown in one of its states

protected:
    virtual Ref<SceneObject> MakeList(SceneObject& listTemplate, SceneObject& parent);
    virtual Ref<Toggle> MakeItem(Toggle& itemTemplate, SceneObject& parent);
    virtual void RemoveList(const Ref<SceneObject>& list);
    void OnCreated() override;
    void OnHidden() override;
    void ShowState(State state) override;
    void Use() override { Show(); }
    void ShowValue();  // in the caption

private:
    friend class DropdownLayer;
    void FillList(SceneObject& list);
    void ApplyItem(Toggle& item, int index);
    void Choose(int index);
    void ShowMarks();

    std::vector<Option> options;
    std::vector<std::string> texts;  // the options as a template writes them
    int value = 0;
    float listGap = 6, longestList = 300;
    Ref<DropdownLayer> layer;
    Ref<SceneObject> list;
    std::vector<Ref<Toggle>> items_;

    FIELDS(Selectable, onChange, texts, value, listTemplate, captionText, itemText, captionImage, itemImage, openMark,
           closedMark, lockMark, listGap, longestList)
};
