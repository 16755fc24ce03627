#include "runtime/object/Template.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/LayoutRect.h"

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
    Bell rung = Bell::Small;
    int lit = 0;
    bool isOn = false;

    void OnLit() { ++lit; }
    void Ring(Bell bell) { rung = bell; }
    void Switch(bool on) { isOn = on; }
    FIELDS(Component, first, place, rows)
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
  <Lamp field="rows.1.lamp"/>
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
