/*
 * Runs the packer on small folders of art, tables and other files, and checks the packages or the
 * mistakes that come out. Add writes a source file, Pack turns the folder into packages and
 * returns the mistakes as text, and Mount packs without mistakes and then mounts the result for
 * Assets to read. Content, cache and packages lie in one temporary folder per test, so a second
 * Pack sees what the first one left. ColorAt unpacks a sprite's page to look at single pixels.
 */
#include "tools/pack/Packer.h"

#include <gmock/gmock.h>

#include <nlohmann/json.hpp>

#include "runtime/asset/Assets.h"
#include "runtime/asset/Atlas.h"
#include "tests/runtime/asset/TempFolder.h"

using nlohmann::json;
using testing::EndsWith;
using testing::HasSubstr;
using testing::StartsWith;

namespace {
std::string Svg(int width, int height, const std::string& inside) {
    return "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"" + std::to_string(width) + "\" height=\"" +
           std::to_string(height) + "\">" + inside + "</svg>";
}
std::string Filled(int width, int height, const std::string& color) {
    return Svg(width, height, "<rect width=\"100%\" height=\"100%\" fill=\"" + color + "\"/>");
}

struct PackerTest : testing::Test {
    TempFolder folder;

    void Add(const std::string& path, std::string_view bytes) { folder.Write("content/" + path, bytes); }

    // Packs what was added: the mistakes, without the folder they stand in.
    std::string Pack() {
        // Mistakes are gathered here and not thrown, and Write must return true exactly when there
        // are none.
        Mistakes mistakes;
        Packer packer({folder.path + "/content"}, folder.path + "/cache", mistakes);
        bool written = packer.Write(folder.path + "/packages");
        EXPECT_EQ(written, mistakes.empty());
        auto text = mistakes.Text(), root = folder.path + "/content/";
        // Each turn takes one root out of the text, so the loop ends when no path holds it any
        // more. The tests can then compare paths that start at the content folder.
        for (size_t at; (at = text.find(root)) != text.npos;) text.erase(at, root.size());
        return text;
    }
    void Mount() {
        ASSERT_EQ(Pack(), "");
        // What an earlier Mount in the same test brought in must go first, or old and new packages
        // would be mounted together.
        Assets::UnmountAll();
        for (auto& entry : std::filesystem::directory_iterator(folder.path + "/packages"))
            if (entry.path().extension() == Package::ending) {
                ASSERT_TRUE(Assets::Mount(entry.path()));
            }
    }
    json Listed() { return json::parse(ReadFile(folder.path + "/packages/packages.json")); }
};

// `place` runs from 0 at the upper left to 1 at the lower right.
uint32_t ColorAt(const Sprite& sprite, Vec2 place) {
    static std::map<std::string_view, Picture> pages;
    auto& page = pages[sprite.texture->packed];
    if (page.pixels.empty()) page = Picture::Unpack(sprite.texture->packed);
    // Turns a place in the sprite into a pixel of its page. With an area from 0.25 to 0.75 on a
    // page 200 wide, the place 0.5 gives 0.5 of the page and so pixel 100.
    Vec2 at = (sprite.area.min + place * sprite.area.size()) * Vec2(page.width, page.height);
    uint32_t color;
    // The bytes stand as red, green, blue, alpha, and a little-endian machine reads them as
    // 0xAABBGGRR. Opaque red is therefore 0xFF0000FF.
    std::memcpy(&color, &page.pixels[(size_t(at.y) * page.width + size_t(at.x)) * 4], 4);
    return color;
}
}  // namespace

TEST_F(PackerTest, SpritesLieOnPagesAsTheyWereDrawn) {
    std::map<std::string, uint32_t> colors;
    // The remainders give the cards many different sizes, and the colors tell them apart. Card 1
    // is 107 by 195 and has the color #04fb80, which is 0xFF80FB04 when read back. The last card
    // reaches 59 * 4 = 236, so each part still fits two hex digits.
    for (int i = 0; i < 60; ++i) {
        auto name = "card" + std::to_string(i);
        // Seven characters and the closing zero.
        char color[8];
        std::snprintf(color, sizeof color, "#%02x%02x80", i * 4, 255 - i * 4);
        colors[name] = 0xFF800000 | uint32_t(255 - i * 4) << 8 | uint32_t(i * 4);
        Add("art/Cards/" + name + ".svg", Filled(100 + i * 7 % 90, 200 - i * 5 % 70, color));
    }
    Mount();
    auto cards = Assets::Load<Atlas>("Cards");
    std::set<Texture*> pages;
    for (auto& [name, color] : colors) {
        auto card = cards->Find(name);
        pages.insert(card->texture.get());
        // The four corners and the middle. 0.999 stands for the far edge, because 1 would already
        // be the pixel after the last: on a side of 400 pixels, 0.999 falls on pixel 399.
        for (Vec2 place : {Vec2(0), Vec2(0.999f, 0), Vec2(0, 0.999f), Vec2(0.999f), Vec2(0.5f)})
            EXPECT_EQ(ColorAt(*card, place), color) << name;
        // Its edge goes on for a pixel, so that smoothing takes nothing from its neighbours.
        Vec2 pixel = 1.0f / (card->size * 2.0f);
        // Both places lie half a pixel outside the card, one before its upper left corner and one
        // after its lower right.
        for (Vec2 place : {-pixel * 0.5f, Vec2(1) + pixel * 0.5f}) EXPECT_EQ(ColorAt(*card, place), color) << name;
    }
    // Cards share textures, so the set of texture pointers counts the pages that hold all sixty.
    EXPECT_EQ(pages.size(), 2);
    EXPECT_EQ(cards->Find("card0")->size, Vec2(100, 200));
}

TEST_F(PackerTest, AnAtlasFollowsItsSettings) {
    // The odd sides show the rounding: at scale 1.5, 33 by 7 would be 49.5 by 10.5, and the
    // texture becomes 50 by 11.
    Add("art/Wide/sky.svg", Filled(33, 7, "#ff0000"));
    Add("art/Wide/far.svg", Svg(10, 10, "<circle cx=\"5\" cy=\"5\" r=\"5\" fill=\"#ffffff\" opacity=\"0.5\"/>"));
    Add("art/Wide/atlas.json", R"({"scale": 1.5, "separate": true, "sprites": {"sky": {"border": [1, 2, 3, 4]}}})");
    Mount();
    auto sky = Assets::Load<Sprite>("Wide/sky");
    // A separate sprite has a texture of its own under the same path, so its area is the whole of
    // it.
    EXPECT_EQ(sky->texture, Assets::Load<Texture>("Wide/sky"));
    EXPECT_EQ(IntPair(sky->texture->width, sky->texture->height), IntPair(50, 11));
    EXPECT_EQ(sky->area, (Box{{0, 0}, {1, 1}}));
    // The size stays as drawn, whatever the scale, so layouts don't change with the number of
    // pixels.
    EXPECT_EQ(sky->size, Vec2(33, 7));
    EXPECT_EQ(sky->border, Vec4(1, 2, 3, 4));
    auto far = Assets::Load<Sprite>("Wide/far");
    EXPECT_EQ(ColorAt(*far, Vec2(0.5f)), 0x80808080);  // premultiplied
    // The corner lies outside the circle, where nothing is drawn and even the alpha is 0.
    EXPECT_EQ(ColorAt(*far, Vec2(0)), 0);
}

TEST_F(PackerTest, ChangedPicturesAreDrawnAgain) {
    Add("art/Icons/ball.svg", Filled(4, 4, "#ff0000"));
    Mount();
    EXPECT_EQ(ColorAt(*Assets::Load<Sprite>("Icons/ball"), Vec2(0)), 0xFF0000FF);
    // Same path and same size, only the color differs. The cache folder is still there from the
    // first Mount, so a picture kept by its path alone would come back red.
    Add("art/Icons/ball.svg", Filled(4, 4, "#0000ff"));
    Mount();
    EXPECT_EQ(ColorAt(*Assets::Load<Sprite>("Icons/ball"), Vec2(0)), 0xFFFF0000);
}

TEST_F(PackerTest, TablesLoseTheirHeadAndKeepTheirRows) {
    Add("art/Icons/ball.svg", Filled(4, 4, "#ff0000"));
    // Has a byte order mark, Windows line ends and an empty last line, all of which must go. The
    // column of type name is dropped too, and row 2 may leave its cell out. Quotes are plain
    // letters here.
    Add("tables/String.csv", "\xEF\xBB\xBFid,text,name\r\nid,text,name\r\n1,\"Play\" ball！,playBall\r\n2,\r\n\r\n");
    // A question mark lets a cell name nothing, as the 0 and the empty icon in row -8 do. The 3 in
    // row 7 is found in Color, one of the two tables allowed. The price needs more than 32 bits,
    // and the dots let the last column take no cells, as in row 7, or several, as in row -8.
    Add("tables/Item.csv",
        "id,name,icon,price,rest\nid,ref:Color|String?,sprite:Icons?,long,float...\n"
        "7,3,ball,5000000000\n-8,0,,0,1.5,-2e3\n");
    // Two id columns make one key together, so 3,0 and 3,1 are different rows, and a reference to
    // 3 still finds the table.
    Add("tables/Color.csv", "id,skin\nid,id\n3,0\n3,1\n");
    // A version line before the head stays in the result, and only the two lines after it are
    // taken away.
    Add("tables/Camera.csv", "Ver.2\nname,on\nenum:Near|Far,bool\nFar,true\n");
    Add("rules.txt", "Three strikes.");
    Mount();
    EXPECT_EQ(Assets::Read("tables/String.csv"), "1,\"Play\" ball！\n2,\n");
    EXPECT_EQ(Assets::Read("tables/Item.csv"), "7,3,ball,5000000000\n-8,0,,0,1.5,-2e3\n");
    EXPECT_EQ(Assets::Read("tables/Camera.csv"), "Ver.2\nFar,true\n");
    EXPECT_EQ(Assets::Read("rules.txt"), "Three strikes.");
}

TEST_F(PackerTest, ATableMayLieInSeveralFiles) {
    Add("tables/String.csv", "id,text\nid,text\n5,five\n");
    Add("tables/String/Clubs.csv", "id,text\nid,text\n3,three\n");
    // Refers to one row from each file, so the references must be checked against the joined
    // table.
    Add("tables/Club.csv", "name\nref:String\n3\n5\n");
    Mount();
    EXPECT_EQ(Assets::Read("tables/String.csv"), "5,five\n3,three\n");
    // The id 3 is already in Clubs.csv, so ids must differ across all files of a table and not
    // just within one.
    Add("tables/String/Items.csv", "id,text\nid,text\n3,three\n");
    EXPECT_THAT(Pack(), StartsWith("tables/String/Items.csv:3: has the id 3 of "));
    // Written over the file before, so the repeated id is gone and only the column names are
    // wrong.
    Add("tables/String/Items.csv", "id,name\nid,text\n4,four\n");
    EXPECT_THAT(Pack(), StartsWith("tables/String/Items.csv:1: has other columns than "));
}

TEST_F(PackerTest, MistakesInTablesSayWhereAndWhatToDo) {
    Add("tables/String.csv", "id,text\nid,text\n1,one\n");
    Add("art/Icons/ball.svg", Filled(4, 4, "#ff0000"));
    struct {
        std::string table, mistake;
    } cases[] = {
        {"", "tables/T.csv: needs two lines"},
        {"id,text\n", "tables/T.csv: needs two lines"},
        {"id,text\nid\n", "T.csv:2: has 1 types for 2 columns"},
        {"id,text\nid,txt\n", "T.csv:2: column text has the unknown type \"txt\". There are id, int"},
        {"id,text\nid,ref\n", "T.csv:2: column text has the unknown type \"ref\""},
        {"id,text\nid,text\n1,one, two\n", "T.csv:3: has 3 cells for 2 columns. Is there a comma in a text?"},
        {"id,text\nid,text\n1,one\n2\n", "T.csv:4: has 1 cells for 2 columns: text is missing"},
        {"id\nid\n1\n2\n1\n", "T.csv:5: has the id 1 of line 3"},
        {"id,step\nid,id\n1,1\n1,2\n1,1\n", "T.csv:5: has the id 1,1 of line 3"},
        {"id\nid\n1\n\n2\n", "T.csv:4: is empty, and the game stops reading there"},
        {"id\nid\n1\n\xFF\n", "T.csv:4: has letters that are not UTF-8"},
        {"id\nid\n2147483648\n", "T.csv:3: id: \"2147483648\" is no whole number from -2147483648"},
        {"a\nbyte\n256\n", "a: \"256\" is no whole number from 0 to 255"},
        {"a\nint\n 1\n", "a: \" 1\" is no whole number"},
        {"a,b\nint,int\n,1\n", "a: \"\" is empty"},
        {"a\nfloat\n1,5\n", "T.csv:3: has 2 cells for 1 columns"},
        {"a\nfloat\n1.5f\n", "a: \"1.5f\" is no number"},
        {"a\nbool\n1\n", "a: \"1\" is neither True nor False"},
        {"a\nenum:Near|Far\nFa\n", "a: \"Fa\" is none of Near|Far"},
        {"a\nref:String\n2\n", "T.csv:3: a: String has no row 2"},
        {"a\nref:String\n0\n", "T.csv:3: a: String has no row 0"},
        {"a\nref:Sting\n1\n", "T.csv:3: a: there is no table Sting"},
        {"a\nsprite:Icons\nbat\n", "T.csv:3: a: there is no picture art/Icons/bat"},
        {"a\nsprite\nIcons/bat\n", "T.csv:3: a: there is no picture art/Icons/bat"},
        {"a\nfile:Sound/{}.wav\nhit\n", "T.csv:3: a: there is no file Sound/hit.wav"},
    };
    for (auto& [table, mistake] : cases) {
        // T.csv is replaced at each turn, while String and the ball stay correct so that
        // references have something to find.
        Add("tables/T.csv", table);
        auto text = Pack();
        EXPECT_THAT(text, HasSubstr(mistake));
        // Every mistake ends its line, so one line break means that the wrong table caused no
        // further mistakes and that the other files caused none.
        EXPECT_EQ(std::ranges::count(text, '\n'), 1) << text;
    }
}

TEST_F(PackerTest, MistakesInOtherFilesAreNamedToo) {
    // Where the expected text ends with a colon and a space, only the place is checked and not the
    // words that follow.
    struct {
        std::string path, bytes, mistake;
    } cases[] = {
        {"art/Icons/ball.svg", "<svg><rect></svg>", "art/Icons/ball.svg: is no good SVG"},
        {"art/Icons/ball.svg", "", "art/Icons/ball.svg: is no good SVG"},
        {"art/Icons/ball.svg", Svg(0, 9, ""), "ball.svg: has no size"},
        {"art/Icons/ball.svg", Svg(9000, 9, ""), "ball.svg: is over 8192 pixels long"},
        {"art/Icons/ball.png", "\x89PNG\r\n", "art/Icons/ball.png: is no good PNG"},
        {"art/Icons/my ball.svg", Svg(9, 9, ""), "my ball.svg: has a space or a dot"},
        {"art/ball.svg", Svg(9, 9, ""), "art/ball.svg: lies in no atlas"},
        {"art/Icons/ball.jpg", "", "ball.jpg: is no picture"},
        {"art/Icons/atlas.json", "{\"scale\": 2,}", "art/Icons/atlas.json: "},
        {"art/Icons/atlas.json", "{\"size\": 2}", "unknown setting \"size\""},
        {"art/Icons/atlas.json", R"({"sprites": {"bat": {"border": [1, 1, 1, 1]}}})", "names the sprite \"bat\""},
        {"templates/Box.xml", "<Box>\n<Text>\n</Box>\n", "templates/Box.xml:3: "},
        {"theme.json", "{\n\"a\": }", "theme.json: "},
        {"packages.json", R"({"tbl": {"holds": ["tables/"]}})", "packages.json: "},
    };
    for (auto& [path, bytes, mistake] : cases) {
        // Unlike T.csv above, the paths change from case to case, so the last file must go or its
        // mistake would be found again.
        std::filesystem::remove_all(folder.path + "/content");
        Add(path, bytes);
        EXPECT_THAT(Pack(), HasSubstr(mistake));
    }
}

TEST_F(PackerTest, OneNameForTwoFilesIsAMistake) {
    Add("art/Icons/ball.svg", Filled(4, 4, "#ff0000"));
    // Both would be the sprite Icons/ball, since the ending is no part of its name.
    Add("art/Icons/ball.png", "");
    EXPECT_THAT(Pack(), HasSubstr("has the name of "));

    folder.Write("made/rules.txt", "Four balls.");
    folder.Write("ours/rules.txt", "Three strikes.");
    Mistakes mistakes;
    // Making the Sources is enough to fill the mistakes. Two folders are given, and the file from
    // the later one is blamed. The full path is expected because Pack, which cuts it, isn't used.
    Sources({folder.path + "/made", folder.path + "/ours"}, mistakes);
    EXPECT_THAT(mistakes.Text(), StartsWith(folder.path + "/ours/rules.txt: stands in "));
}

TEST_F(PackerTest, DownloadsAreListedWithTheirHashes) {
    Add("tables/String.csv", "id,text\nid,text\n1,one\n");
    Add("templates/menu/Box.xml", "<Box/>");
    Add("rules.txt", "Three strikes.");
    // Each package takes the paths that begin with what it holds. rules.txt fits neither, so the
    // list has two entries, yet the file must be found after mounting.
    Add("packages.json", R"({"tbl": {"phase": 1, "holds": ["tables/"]}, "ui": {"phase": 2, "holds": ["templates/"]}})");
    Mount();
    for (auto path : {"tables/String.csv", "templates/menu/Box.xml", "rules.txt"}) EXPECT_TRUE(Assets::Find(path));
    auto list = Listed();
    ASSERT_EQ(list.size(), 2);
    auto bytes = ReadFile(folder.path + "/packages/tbl.pack");
    EXPECT_EQ(list[0]["name"], "tbl");
    EXPECT_EQ(list[0]["bytes"], bytes.size());
    EXPECT_EQ(list[0]["phase"], 1);
    // The same as the system's own tools say.
    auto answer = [&](const std::string& command) {
        // The command's output goes through a file, because std::system returns only its status.
        auto file = folder.path + "/answer";
        EXPECT_EQ(std::system((command + " " + folder.path + "/packages/tbl.pack > " + file).c_str()), 0);
        return ReadFile(file);
    };
    // sha256sum prints 64 hex digits and then the file name. The list keeps the first 32, so the
    // output has to start with them.
    EXPECT_THAT(answer("sha256sum"), StartsWith(list[0]["fileHash"].get<std::string>()));
    EXPECT_EQ(list[0]["fileHash"].get<std::string>().size(), 32);
    // Python prints the checksum as a decimal number, which parsed as JSON can be compared with
    // the number in the list.
    EXPECT_EQ(json::parse(answer(
                  "/usr/bin/python3 -c 'import sys, zlib; print(zlib.crc32(open(sys.argv[1], \"rb\").read()))'")),
              list[0]["crc"]);

    // The paths differ only in the folder below templates/, and that isn't enough to keep two
    // files apart in one package.
    Add("templates/shop/Box.xml", "<Box/>");
    EXPECT_THAT(Pack(), HasSubstr("would hold both templates/menu/Box.xml and templates/shop/Box.xml"));
}
