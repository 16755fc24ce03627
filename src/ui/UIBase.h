#pragma once
#include "foundation/resources/UIResc.h"
#include "runtime/object/Stage.h"

// Whatever is opened and closed on the interface: a screen, a popup, a row of a list. Its class stands on the root of
// its template.
class UIBase : public Component {
public:
    virtual void Init() {}   // once, right after it was made
    virtual void Clear() {}  // before it is destroyed or forgotten
    // The back key: true when it was for this one. Most have no more to say than how they close, in OnBackKey.
    virtual bool Shuts() {
        OnBackKey();
        return hearsBackKey;
    }
    virtual void SetActive(bool value) { object().SetActive(value); }
    bool isActive() const { return object().Active(); }

    bool isStatic = false;  // stays when the scene changes

    LayoutRect* rectTransform() const { return object().rect(); }

    // Makes one below a parent. None when there is no such template, or when it isn't a T and none may be added.
    template <class T>
    static Ref<T> MakeUI(const Ref<SceneObject>& uiParent, const UIResc& uiResc, bool active = true,
                         bool addComponent = false, bool isInit = true) {
        return Set(CloneUI<T>(uiParent, uiResc.GetObject(), addComponent), active, isInit);
    }
    template <class T>
    static Ref<T> MakeUIWithPrefab(const Ref<SceneObject>& uiParent, const Ref<SceneObject>& prefab, bool active = true,
                                   bool addComponent = false) {
        return Set(CloneUI<T>(uiParent, prefab, addComponent), active, true);
    }

protected:
    virtual void OnBackKey() { hearsBackKey = false; }

    template <class T>
    static Ref<T> CloneUI(const Ref<SceneObject>& parent, const Ref<SceneObject>& prefab, bool addComponent) {
        if (!parent || !prefab || (!addComponent && !prefab->Get<T>())) return {};
        return Stage::Clone(*prefab, parent.get()).template GetOrAdd<T>();
    }

private:
    template <class T>
    static Ref<T> Set(Ref<T> ui, bool active, bool isInit) {
        if (ui && isInit) ui->Init();
        if (ui) ui->SetActive(active);
        return ui;
    }

    bool hearsBackKey = true;

    FIELDS(Component)
};
