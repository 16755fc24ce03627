#pragma once
#include "ui/UIBase.h"

class Toggle;

// A page of a PageTrigger. What it shows is in data of its own kind.
class PageUnit : public UIBase {
public:
    struct Datas {
        virtual ~Datas() = default;
    };

    virtual void Apply() {}
    virtual void Apply(const Datas& datas) {}

    FIELDS(UIBase)
};

// Shows one of its pages and hides the others. With a toggle for each, the toggles choose.
class PageTrigger : public Component {
public:
    void Init();  // all of them
    void SelectTab(int tab);
    void ChangePage(int page);
    void ChangePage(int page, const PageUnit::Datas& datas);
    void ChangePageBase(int page);  // one that isn't there hides them all
    Ref<PageUnit> currPageUnit() const;

    std::vector<Ref<PageUnit>> pages;
    std::vector<Ref<Toggle>> tabs;
    int currPage = 0;

    FIELDS(Component, pages, tabs)
};
