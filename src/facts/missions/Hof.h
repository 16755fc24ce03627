#pragma once
#include <string>
#include <vector>

#include "facts/missions/CategoryTree.h"
#include "net/wire/Fields.h"
#include "runtime/object/Signal.h"

// A record, who holds it, and how far the player is from him.
struct HofItem {
    enum class PositionType { Batter = 1, Pitcher, Runner };
    enum class SubCategoryType {
        MyClub_Action = 104,
        MyClub_Highlight
    };  // the ladders: their holders show their lineup

    int32_t accountID = 0;  // 0: nobody yet
    int64_t accountExp = 0;
    int32_t emblemTID = 0;
    int32_t achievementGroupTID = 0;  // MissionHofTBL
    int32_t record = 0;
    std::string accountName;
    int myTotalRecord = 0, mySeasonRecord = 0;
    int subCategory = 0;
    PositionType positionType = PositionType::Batter;
    std::string title = {}, subTitle = {};

    WIRE(accountID, accountExp, emblemTID, achievementGroupTID, record, accountName)
};

using HofItemList = std::vector<const HofItem*>;

// A page of the hall, or one of the kinds of records on it.
struct HofCategory {
    std::string title;
    int categoryID = 0;
    std::vector<int> subCategoryIDs = {};  // of a page
    HofItemList itemList = {};             // of a kind
};

// The hall of fame. Records that this game doesn't know are passed over.
class Hof {
public:
    static inline Signal changed;

    enum class RecordType { None, PrevSeason, Total };

    struct PacketData {
        struct OtherItemList {
            std::vector<HofItem> hofItems;
            WIRE(hofItems)
        };
        struct MyInfoList {
            struct MyInfo {
                int32_t TID = 0, record = 0;
                WIRE(TID, record)
            };
            std::vector<MyInfo> seasonInfos, totalInfos;
            WIRE(seasonInfos, totalInfos)
        };
    };

    Hof() = default;
    Hof& operator=(Hof&&) = default;  // no copies: its categories point at its records

    void Init();
    void ResetData();  // the holders; the player's own records stay
    void SetData(const PacketData::OtherItemList& others);
    void SetData(const PacketData::MyInfoList& own);
    HofItem* Find(int achievementGroupTID);

    std::vector<const HofCategory*> GetContentsCategories() const { return categoryTree.GetSubCategories({}); }
    const HofCategory* GetCategory(std::initializer_list<int> indices) const {
        return categoryTree.GetCategory(indices);
    }
    std::vector<std::string> GetSubCategoryStrings(int contentsIndex) const;
    HofItemList GetAllItemsWithPingPong(int contentsIndex) const;  // the first of each kind, then the second …

    std::vector<HofItem> lstItems;
    bool isLoadedMyInfo = false;

private:
    void InitCategories();

    CategoryTree<HofCategory> categoryTree;
};
