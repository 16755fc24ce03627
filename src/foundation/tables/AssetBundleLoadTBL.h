#pragma once
#include "foundation/tables/Table.h"

struct AssetBundleLoadData {
    int tID = 0;
    std::string bundleName, path;

    COLUMNS(tID, bundleName, path)
};

// Where the template of a screen lies that is named by a number.
class AssetBundleLoadTBL : public KeyedTable<AssetBundleLoadTBL, AssetBundleLoadData, &AssetBundleLoadData::tID> {};
