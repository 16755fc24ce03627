#pragma once
#include "ui/widgets/scroll/PoolingObject.h"

// A row of a DynamicScroll. It has an UpdateScrollObject(const Data& item, int index) that fills it.
class DynamicScrollObject : public PoolingObject {
public:
    virtual void Reset() {}
    virtual void OnObjectIsCentralized() { IsCentralized = true; }
    virtual void OnObjectIsNotCentralized() { IsCentralized = false; }

    Action<> refreshListAction;  // to call after its size has changed
    int CurrentIndex = 0;
    bool IsCentralized = false;  // the nearest to the middle of the window

    FIELDS(PoolingObject)
};
