#include <gmock/gmock.h>

#include "foundation/tables/TableManager.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/base/Error.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {
struct GoodsData {
    int TID = 0, kind = 0;
    std::string name;

    COLUMNS(TID, kind, name)
};

class GoodsTBL : public KeyedTable<GoodsTBL, GoodsData, &GoodsData::TID> {};
class FirstGoodsTBL : public KeyedTable<FirstGoodsTBL, GoodsData, &GoodsData::kind, Repeats::Allowed> {};
class GoodsByKindTBL : public GroupTable<GoodsByKindTBL, GoodsData, &GoodsData::kind> {};

enum class Limit { Lives, Coins, Max };
class LimitTBL : public DefineTable<LimitTBL, Limit> {};

class FakeTable : public ITable {
public:
    std::string ToString() const override { return "FakeTable"; }
    bool Initialize() override {
        if (isBroken) throw Error("broken");
        return isLoaded = true;
    }
    void Destroy() override { isLoaded = false; }

    bool isBroken = false, isLoaded = false;
};
}  // namespace

TABLE(GoodsTBL)
TABLE(FirstGoodsTBL)
TABLE(GoodsByKindTBL)
TABLE(LimitTBL)

TEST(Table, RowsAreFoundByTheirKey) {
    GoodsTBL::Inst().LoadText("7,1,Bat\n-3,1,Glove\n0,2,Cap");
    EXPECT_EQ(GoodsTBL::GetData(-3)->name, "Glove");
    EXPECT_EQ(GoodsTBL::GetData(0)->name, "Cap");
    EXPECT_FALSE(GoodsTBL::GetData(1));
    EXPECT_EQ(GoodsTBL::GetDatas()[0].name, "Bat");
    EXPECT_EQ(GoodsTBL::Inst().ToString(), "GoodsTBL(3)");
}

TEST(Table, ManyKeysAreFoundAsWell) {
    std::string text;
    for (int i = 0; i < 5000; ++i) text += std::to_string(i * 4096) + ",0,\n";
    GoodsTBL::Inst().LoadText(text);
    for (int i = 0; i < 5000; ++i) ASSERT_EQ(GoodsTBL::GetData(i * 4096).get(), &GoodsTBL::GetDatas()[size_t(i)]);
    EXPECT_FALSE(GoodsTBL::GetData(5000 * 4096));
}

TEST(Table, RowsLiveOnWhenTheTableIsLoadedAgain) {
    GoodsTBL::Inst().LoadText("7,1,A name that is too long to lie in the row itself");
    auto old = GoodsTBL::GetData(7);
    GoodsTBL::Inst().LoadText("8,1,Glove");
    EXPECT_FALSE(GoodsTBL::GetData(7));
    EXPECT_EQ(old->name, "A name that is too long to lie in the row itself");
}

TEST(Table, AMistakeLeavesNothingHalfLoaded) {
    GoodsTBL::Inst().LoadText("5,1,Ball");
    struct {
        const char *text, *message;
    } cases[] = {
        {"7,1,Bat\n7,1,Glove", "Goods.csv, line 2: another row has the key 7"},
        {"7,1,Bat\nx,1,Glove", "Goods.csv, line 2, column 1 (TID): \"x\" is no whole number"},
    };
    for (auto& [text, message] : cases) {
        try {
            GoodsTBL::Inst().LoadText(text);
            ADD_FAILURE() << text;
        } catch (const Error& error) {
            EXPECT_STREQ(error.what(), message);
        }
        EXPECT_FALSE(GoodsTBL::GetData(7));
        EXPECT_FALSE(GoodsTBL::GetData(5));
        EXPECT_TRUE(GoodsTBL::GetDatas().empty());
    }
}

TEST(Table, SeveralRowsOfAKey) {
    auto text = "7,1,Bat\n8,2,Cap\n9,1,Glove";
    FirstGoodsTBL::Inst().LoadText(text);
    EXPECT_EQ(FirstGoodsTBL::GetData(1)->name, "Bat");
    GoodsByKindTBL::Inst().LoadText(text);
    std::vector<std::string> names;
    for (auto& goods : GoodsByKindTBL::GetDatas(1)) names.push_back(goods.name);
    EXPECT_THAT(names, ElementsAre("Bat", "Glove"));
    EXPECT_TRUE(GoodsByKindTBL::GetDatas(3).empty());
}

TEST(Table, DefinesMustHaveAsManyLinesAsNames) {
    EXPECT_TRUE(LimitTBL::Inst().LoadText("3,lives\n500,coins"));
    EXPECT_EQ(LimitTBL::GetData(Limit::Coins), 500);
    for (auto text : {"3", "3\n500\n7"}) {
        EXPECT_FALSE(LimitTBL::Inst().LoadText(text));
        EXPECT_EQ(LimitTBL::GetData(Limit::Lives), 0);
    }
}

TEST(Table, AHeaderMustNameTheFieldsInTheirOrder) {
    GoodsTBL::Inst().CheckHeader("TID,kind,name,remark");
    EXPECT_THROW(GoodsTBL::Inst().CheckHeader("kind,TID,name"), Error);
    EXPECT_THROW(GoodsTBL::Inst().CheckHeader("TID,kind"), Error);
}

TEST(TableManager, ABrokenTableEmptiesAllOfThem) {
    FakeTable first, second;
    auto& manager = TableManager::Inst();
    EXPECT_TRUE(manager.Register(&first));
    EXPECT_FALSE(manager.Register(&first));
    EXPECT_TRUE(manager.Register(&second));
    EXPECT_EQ(manager.ToString(), "TableManager(2)");
    second.isBroken = true;
    EXPECT_THROW(manager.Initialize(), Error);
    EXPECT_FALSE(first.isLoaded);
    EXPECT_FALSE(manager.isValid());

    second.isBroken = false;
    manager.Register(&first);
    manager.Register(&second);
    EXPECT_TRUE(manager.Initialize());
    EXPECT_TRUE(first.isLoaded && second.isLoaded);
}
