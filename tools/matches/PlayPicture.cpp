#include "tools/matches/PlayPicture.h"

#include <cairo.h>

#include "engine/actors/Actor.h"
#include "engine/ball/BallManager.h"
#include "engine/core/Instance.h"
#include "engine/field/Stadium.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/base/Clock.h"
#include "tools/matches/PlayByPlay.h"

namespace Match {
namespace {
constexpr int pictureWidth = 1280, pictureHeight = 1180;
constexpr float pixelsAMetre = 7.6f;
constexpr Vec3 grassColour{0.16f, 0.33f, 0.2f}, chalkColour{0.55f, 0.65f, 0.55f}, ballColour{1, 1, 1};
constexpr Vec3 fielderColour{0.45f, 0.8f, 1}, runnerColour{1, 0.62f, 0.25f};

class Sheet {
public:
    Sheet() {
        Colour(grassColour);
        cairo_paint(pen.get());
        cairo_set_font_size(pen.get(), 14);
    }

    void Colour(Vec3 colour) { cairo_set_source_rgb(pen.get(), colour.x, colour.y, colour.z); }

    void Line(std::span<const Vec3> points) {
        for (Vec3 point : points) cairo_line_to(pen.get(), At(point).x, At(point).y);
        cairo_stroke(pen.get());
    }

    void Dot(Vec3 point, float radius) {
        cairo_arc(pen.get(), At(point).x, At(point).y, radius, 0, glm::radians(360.0));
        cairo_fill(pen.get());
    }

    void Write(Vec2 place, const std::string& text) {
        cairo_move_to(pen.get(), place.x, place.y);
        cairo_show_text(pen.get(), text.c_str());
        cairo_new_path(pen.get());
    }

    // It ends in a large dot.
    void Path(std::span<const Vec3> points, Vec3 colour, std::string_view name) {
        if (points.empty()) return;
        Colour(colour);
        Line(points);
        for (size_t i = 0; i < points.size(); i += size_t(std::lround(1 / Clock::step))) Dot(points[i], 2.5f);
        Dot(points.back(), 5);
        Write(At(points.back()) + Vec2(7, -5), std::string(name));
    }

    void Save(const std::string& file) {
        if (cairo_surface_write_to_png(surface.get(), file.c_str()) != CAIRO_STATUS_SUCCESS)
            throw Error("can't write " + file);
    }

private:
    static Vec2 At(Vec3 point) {
        return Vec2(pictureWidth / 2, pictureHeight - 160) + Vec2(point.x, -point.z) * pixelsAMetre;
    }

    std::shared_ptr<cairo_surface_t> surface{
        cairo_image_surface_create(CAIRO_FORMAT_RGB24, pictureWidth, pictureHeight), cairo_surface_destroy};
    std::shared_ptr<cairo_t> pen{cairo_create(surface.get()), cairo_destroy};
};

void DrawField(Sheet& sheet) {
    using Engine::Utility::GetBasePos;
    const FieldShape& field = Engine::Stadium::shape();
    std::vector<Vec3> wall;
    for (int angle = -180; angle <= 180; ++angle) wall.push_back(field.AtWall(float(angle), 0, 0));
    sheet.Colour(chalkColour);
    sheet.Line(wall);
    sheet.Line(std::array{field.AtWall(-45, 0, 0), Vec3(0), field.AtWall(45, 0, 0)});
    sheet.Line(std::array{GetBasePos(MBaseType::Base1), GetBasePos(MBaseType::Base2), GetBasePos(MBaseType::Base3)});
}
}  // namespace

void PlayPicture::Trace() {
    using enum GameStateType;
    const GameStateType state = Instance::gameMgr->GetGameState();
    if (state != Control && state != Hold && state != ThrowEnd) return;
    ball.push_back(Engine::Instance::BALL_MANAGER().GetBallPos());
    for (int role = +ePP_P; role <= +ePP_RUNNER_3B; ++role)
        if (Engine::Instance::IsActorActive(E_PLAYER_POSITION(role)))
            players[role].push_back(Engine::Utility::GetActorPos(E_PLAYER_POSITION(role)));
}

void PlayPicture::Save(const std::string& file, const std::string& caption) const {
    constexpr std::string_view runnerNames[] = {"batter", "R1", "R2", "R3"};
    Sheet sheet;
    DrawField(sheet);
    sheet.Path(ball, ballColour, "");
    sheet.Write({12, 22}, caption);
    for (E_PLAYER_POSITION role : fielderRoles) sheet.Path(players[+role], fielderColour, PlayByPlay::Position(role));
    for (int base = 0; base < 4; ++base) sheet.Path(players[+offenseRoles[base]], runnerColour, runnerNames[base]);
    sheet.Save(file);
}
}  // namespace Match
