#pragma once
#include "lobby/shop/packs/BaseFX.h"
#include "runtime/object/Action.h"

namespace Shop {
class ResultFX_Page;
}

// A pack's opening as a panel for any screen: its groups follow each other, a tap apart, and the last deals the cards.
class NormalCardFX : public UIBase {
public:
    void Apply(Shop::Cards cards);

    Action<> onClose;

protected:
    virtual void Refresh();

    Shop::Cards newCards;
    size_t curState = 0;  // the group that shows

private:
    bool isDealing() const { return curState + 1 == groups.size(); }
    void OnSkipable() { isSkippable = true; }
    void OnClickNext();

    std::vector<Ref<SceneObject>> groups;
    Ref<Shop::ResultFX_Page> ui_Page;
    size_t curIndex = 0;
    bool isSkippable = false;

    FIELDS(UIBase, groups, ui_Page)
    METHODS(OnSkipable, OnClickNext)
};
