#include "runtime/object/Template.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "runtime/asset/Assets.h"
#include "runtime/asset/Package.h"
#include "runtime/base/Log.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/LayoutRect.h"
#include "tests/runtime/asset/TempFolder.h"

namespace {
ENUM(Bell, Small, Loud)

class Lamp : public Component {
public:
    Event<> onLit;
    Event<bool> onSwitched;
    Color color;
    float power = 1;
    FIELDS(Component, onLit, onSwitched, color, power)
};
COMPONENT(Lamp)

class Row_ : public Record {
public:
    Ref<Lamp> lamp;
    int number = 0;
    FIELDS(Record, lamp, number)
};
RECORD(Row_)

class Street : public Component {
public:
    Ref<Lamp> first;
    Ref<SceneObject> place;
    std::vector<Row_> rows;
    std::vector<Ref<Lamp>> lamps;
    Bell rung = Bell::Small;
    int lit = 0;
    bool isOn = false;

    void OnLit() { ++lit; }
    void Ring(Bell bell) { rung = bell; }
    void Switch(bool on) { isOn = on; }
    FIELDS(Component, first, place, rows, lamps)
    METHODS(OnLit, Ring, Switch)
};
COMPONENT(Street)
}  // namespace

TEST(Template, WiresFieldsListsAndEvents) {
    auto street = Template::FromText("street", R"xml(
<Street anchor="stretch">
  <Node field="place" size="320 120">
    <Lamp name="a" field="first" onLit="OnLit; Ring(Loud)" color="#FF0000/0.5" power="2.5"/>
  </Node>
  <Node in="rows.0"><Lamp field="lamp" onSwitched="Switch"/></Node>
  <Lamp field="rows.1.lamp; lamps"/>
  <Lamp field="lamps"/>
</Street>)xml");
    ASSERT_TRUE(street);
    EXPECT_THAT(street->problems(), testing::IsEmpty());
    auto& copy = Stage::Clone(street->root());
    auto made = copy.Get<Street>();
    EXPECT_EQ(made->place->rect()->Size(), Vec2(320, 120));
    EXPECT_FLOAT_EQ(made->first->power, 2.5f);
    EXPECT_FLOAT_EQ(made->first->color.a, 0.5f);
    ASSERT_EQ(made->rows.size(), 2u);
    EXPECT_EQ(&made->rows[1].lamp->object(), &copy.child(2));
    ASSERT_EQ(made->lamps.size(), 2u);
    EXPECT_EQ(made->lamps[0], made->rows[1].lamp);
    EXPECT_EQ(&made->lamps[1]->object(), &copy.child(3));
    made->first->onLit();
    EXPECT_EQ(made->lit, 1);
    EXPECT_EQ(made->rung, Bell::Loud);
    made->rows[0].lamp->onSwitched(true);
    EXPECT_TRUE(made->isOn);
    EXPECT_EQ(street->root().Get<Street>()->lit, 0) << "the template itself sleeps on";
    Stage::Clear();
}

TEST(Template, NamesEachMistakeWithItsLine) {
    auto broken = Template::FromText("broken", R"xml(<Street>
  <Lamb/>
  <Lamp field="second"/>
  <Lamp field="place" power="strong"/>
  <Lamp onLit="Ring"/>
  <Lamp onLit="Extinguish"/>
  <Lamp onLit="Ring(Silent)" colour="#FFFFFF"/>
  <Node field="first"/>
</Street>)xml");
    using testing::HasSubstr;
    EXPECT_THAT(
        broken->problems(),
        testing::ElementsAre(HasSubstr("broken.xml:2: there is no component or widget 'Lamb'"),
                             HasSubstr(":3: nothing above has a field 'second'"), HasSubstr(":4: 'strong' is no"),
                             HasSubstr(":5: Ring needs an argument"), HasSubstr(":6: nothing here or above"),
                             HasSubstr(":7: 'Silent' is no argument"), HasSubstr(":7: Lamp has no 'colour'"),
                             HasSubstr(":8: the field 'first' of Street is of another class")));
    EXPECT_FALSE(Template::FromText("worse", "<Street><Lamp></Street>"));
}

// Templates come from a friend's machine, too.
TEST(Template, EndsWhateverItHolds) {
    constexpr int levels = 200'000, links = 5'000, doublings = 18;
    std::vector<Package::Item> items;
    auto write = [&](const std::string& name, const std::string& xml) {
        items.push_back({"templates/widgets/" + name + ".xml", xml});
    };
    auto writeRow = [&](const std::string& name, int count, auto holding) {
        write(name + "0", "<Node/>");
        for (int i = 1; i <= count; ++i)
            write(name + std::to_string(i), holding("<" + name + std::to_string(i - 1) + "/>"));
    };
    write("Mirror", "<Node><Mirror/><Mirror/></Node>");
    write("Egg", "<Node><Hen/></Node>");
    write("Hen", "<Node><Egg/></Node>");
    write("Signpost", "<Street place='widgets/Signpost'/>");
    std::string down, up;
    for (int i = 0; i < levels; ++i) {
        down += "<Node>";
        up += "</Node>";
    }
    write("Well", down + up);
    writeRow("Link", links, [](const std::string& last) { return last; });
    writeRow("Half", doublings, [](const std::string& last) { return "<Node>" + last + last + "</Node>"; });

    TempFolder folder;
    const std::string package = folder.Write("widgets.pack", Package::Build(std::move(items)));
    ASSERT_TRUE(Assets::Mount(package));
    static int complaints;
    Log::Listen([](auto, auto) { ++complaints; });
    for (std::string name : {"Mirror", "Egg", "Signpost", "Well", "Link5000", "Half18"}) {
        complaints = 0;
        Template::Load("widgets/" + name);
        EXPECT_GT(complaints, 0) << name;
    }
    Log::Listen(nullptr);
    Assets::Unmount(package);
}

TEST(Template, AMistakeInAnotherEncodingIsNamedToo) {
    std::string xml =
        "<?xml version='1.0' encoding='latin1'?>\n<Street name='" + std::string(5000, '\xE9') + "'>\n<Lamb";
    for (std::string end : {"", "/></Street>"}) {
        auto broken = std::make_unique<std::string>(xml + end);
        broken->shrink_to_fit();
        auto read = Template::FromText("old", *broken);
        ASSERT_EQ(bool(read), !end.empty());
        if (read) {
            EXPECT_THAT(read->problems(), testing::ElementsAre(testing::HasSubstr("no component or widget 'Lamb'")));
        }
    }
}
