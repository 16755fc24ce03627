#pragma once
#include "ui/UIBase.h"

// A screen that keeps others in numbered slots. It calls NewBases in its Init and opens its parts with Active.
class UIManager : public UIBase {
public:
    void NewBases(int maxIndex) { uiBases.assign(size_t(maxIndex), {}); }
    bool isValid() const { return !uiBases.empty(); }
    void Clear() override;  // clears them all and forgets them; they stay in the scene
    bool Shuts() override;  // asks those that are shown, the lowest slot first, until one takes the key
    void ShutsAll();

    // What is in a slot; none when it is empty or holds something else than a T.
    template <class T = UIBase>
    Ref<T> At(int index) const {
        return dynamic_cast<T*>(Slot(index).get());
    }
    // Shows what is in the slot. Fills an empty one: with the node of the template's name below this object (find), or
    // with a new clone below the parent (make).
    template <class T = UIBase>
    Ref<T> Active(int index, const UIResc& uiResc, const Ref<SceneObject>& uiParent = {}, bool find = true,
                  bool make = true);
    template <class T = UIBase>
    Ref<T> Inactive(int index) {
        auto ui = At<T>(index);
        if (ui) ui->SetActive(false);
        return ui;
    }
    using UIBase::SetActive;
    void SetActive(bool value, int index);
    void SetActiveAll(bool value, const Ref<UIBase>& ignoreUI = {});

    // Puts an object into a slot, and below the parent unless it is there already.
    template <class T = UIBase>
    Ref<T> Add(int index, const Ref<SceneObject>& uiObject, const Ref<SceneObject>& uiParent, bool active,
               bool isStatic) {
        if (!isValid() || !uiObject) return {};
        Attach(*uiObject, uiParent);
        return Put(index, uiObject->GetOrAdd<T>(), active, isStatic);
    }
    template <class T = UIBase>
    Ref<T> AddByMake(int index, const UIResc& uiResc, const Ref<SceneObject>& uiParent, bool active, bool isStatic) {
        if (!isValid()) return {};
        return Put(index, CloneUI<T>(uiParent ? uiParent : &object(), uiResc.GetObject(), true), active, isStatic);
    }
    void Remove(int index);  // clears and destroys it
    void RemoveAll();

private:
    Ref<UIBase> Slot(int index) const {
        return index >= 0 && size_t(index) < uiBases.size() ? uiBases[size_t(index)] : Ref<UIBase>();
    }
    template <class T>
    Ref<T> Put(int index, const Ref<T>& ui, bool active, bool isStatic) {
        if (ui) PutIntoSlot(index, *ui, active, isStatic);
        return ui;
    }
    void PutIntoSlot(int index, UIBase& ui, bool active, bool isStatic);
    void Attach(SceneObject& uiObject, const Ref<SceneObject>& uiParent) const;

    std::vector<Ref<UIBase>> uiBases;

    FIELDS(UIBase)
};

template <class T>
Ref<T> UIManager::Active(int index, const UIResc& uiResc, const Ref<SceneObject>& uiParent, bool find, bool make) {
    if (auto ui = At<T>(index)) {
        ui->SetActive(true);
        return ui;
    }
    if (find)
        if (auto ui = Add<T>(index, object().FindBelow(uiResc.uiName), uiParent, true, false)) return ui;
    return make ? AddByMake<T>(index, uiResc, uiParent, true, false) : Ref<T>();
}
