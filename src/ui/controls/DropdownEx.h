#pragma once
#include "runtime/ui/Dropdown.h"
#include "ui/style/ColorSetter.h"

// A dropdown whose look is the same everywhere: it comes from DropdownContent. One option may be locked.
class DropdownEx : public Dropdown {
public:
    std::vector<int> lockIndices;  // the first one counts

    bool isActive() const { return object().Active(); }
    void ResetSelf() { Hide(); }
    void CreateContent();

    bool OnPointerClick(const Pointer& pointer) override;
    bool OnKey(std::string_view key, bool control, bool shift) override;

protected:
    void OnCreated() override;
    Ref<SceneObject> MakeList(SceneObject& listTemplate, SceneObject& parent) override;
    Ref<Toggle> MakeItem(Toggle& itemTemplate, SceneObject& parent) override;
    void RemoveList(const Ref<SceneObject>& list) override;

private:
    bool isLocked(int index) const { return !lockIndices.empty() && lockIndices.front() == index; }
    void ShowOpen(bool isOpen);

    Ref<SceneObject> mBG, mOpenBG;
    Ref<ColorSetter> mTextColor;
    Ref<SceneObject> dropdownList;
    int addIndex = 0;  // of the item that is made next
    bool isValid = false;

    FIELDS(Dropdown)
};
