/*
 * Ties an item's used flag to its object's active state: OnCollect sets both, OnRelease clears
 * both, and Pooling reads the flag to find free items.
 */
#pragma once
#include "ui/UIBase.h"

// An item of a pooling::Pooling list.
class PoolingObject : public UIBase {
public:
    virtual std::string objectName() const { return {}; }
    virtual void OnCollect() { SetUsing(true); }
    virtual void OnRelease() { SetUsing(false); }
    bool isUsing() const { return used; }

private:
    void SetUsing(bool value) {
        used = value;
        object().SetActive(value);
    }

    bool used = false;

    FIELDS(UIBase)
};
