#pragma once
#include "runtime/ui/LayoutRect.h"
#include "ui/UIBase.h"
#include "ui/widgets/scroll/InstancePool.h"

class ScrollRect;

// A list that scrolls. Its rows are copies of one template, used again and again:
//
//     unit_Scroll->RemoveAll();
//     for (auto& data : datas) unit_Scroll->AddItem<FriendItemUI>()->Apply(data);
//     unit_Scroll->ResetPosition();
//
// A <LongList> has only as many rows as can be seen, and fills them again while it moves:
//
//     unit_Scroll->ShowList<MailItemUI>(int(mails.size()), Bind(this, &MailBoxUI::FillRow));  // (MailItemUI&, int
//     index)
class UnitScrollRectUI : public UIBase {
public:
    void Init() override { MakeInstancePool(10, 5); }
    void MakeInstancePool(int initCnt, int stepCnt);

    Ref<SceneObject> AddItem();
    template <class T>
    Ref<T> AddItem() {
        return As<T>(AddItem());
    }
    template <class T, class Fill>
    void ShowList(int total, Fill fill) {
        ShowRows(total, [fill](SceneObject& row, int index) {
            if (auto item = row.Get<T>()) fill(*item, index);
        });
    }
    Ref<SceneObject> FindItem(int idx) const;  // as they stand in the list
    template <class T>
    Ref<T> FindItem(int idx) const {
        return As<T>(FindItem(idx));
    }
    void RemoveItem(int idx) { Remove(FindItem(idx)); }
    template <class T>
    void RemoveItem(const Ref<T>& component) {
        if (component && isValid() && component->object().parent() == &content()->object())
            Remove(&component->object());
    }
    void RemoveAll();
    int count() const { return int(list.size()); }

    void ResetPosition();                  // back to its start
    void FillAgain(const Action<>& fill);  // with another ShowList; it stays where it was scrolled to
    void Reposition();                     // lays it out with the frame
    void SetEnable(bool bEnable);
    bool IsStartPosition() const;  // of a list that goes sideways
    bool IsEndPosition() const;

    bool isValid() const { return goPool && itemTemplate && content(); }
    Ref<ScrollRect> scrollRect() const { return scrollRectObject; }
    void ScrollRectObject(const Ref<ScrollRect>& value) { scrollRectObject = value; }
    Ref<LayoutRect> content() const;
    Ref<SceneObject> itemObject() const { return itemTemplate; }
    void SetItemTemplate(const Ref<SceneObject>& value) { itemTemplate = value; }  // before its first item

protected:
    void OnStarted() override { Init(); }
    void OnLateFrame() override;

private:
    template <class T>
    static Ref<T> As(const Ref<SceneObject>& item) {
        return item ? item->Get<T>() : Ref<T>();
    }
    void ShowRows(int total, const Action<SceneObject&, int>& fill);
    int RowsSeen() const;
    void Remove(const Ref<SceneObject>& item);
    bool isSideways() const;

    Ref<ScrollRect> scrollRectObject;
    Ref<SceneObject> itemTemplate;
    int templateID = 0;  // in place of the template, its number in AssetBundleLoadTBL
    Ref<InstancePool> goPool;
    std::vector<Ref<SceneObject>> list;
    bool isReposition = false;

    FIELDS(UIBase, scrollRectObject, itemTemplate, templateID)
};
