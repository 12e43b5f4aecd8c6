/*
 * Puts lists of textured triangles on the window through OpenGL, with one shader program and one
 * pair of buffers. beginFrame() sets the state that draw() relies on and clears the screen; draw()
 * then sends a list and uploads its textures as they are first met; endFrame() stretches the
 * picture over the window if it was drawn at another size. Textures that end leave their numbers
 * in a shared list, which beginFrame() empties. The context must be current throughout, and
 * readWindow() belongs after endFrame() but before the window's buffers are swapped.
 */
#include "platform/GlDevice.h"

#include <SDL_opengles2.h>
#include <SDL_video.h>
#include <png.h>

#include <map>

#include "core/base/Failure.h"
#include "platform/Camera.h"
#include "platform/Draw.h"
#include "platform/Log.h"
#include "platform/Runtime.h"
#include "platform/Screen.h"
#include "platform/Sprite.h"

namespace {
// clang-format off
#define GL_FUNCTIONS(F) \
    F(ActiveTexture) F(AttachShader) F(BindAttribLocation) F(BindBuffer) F(BindFramebuffer) \
    F(BindTexture) F(BlendFunc) F(BufferData) F(CheckFramebufferStatus) F(Clear) F(ClearColor) \
    F(CompileShader) F(CreateProgram) F(CreateShader) F(DeleteBuffers) F(DeleteFramebuffers) \
    F(DeleteProgram) F(DeleteShader) F(DeleteTextures) F(Disable) F(DrawElements) F(Enable) \
    F(EnableVertexAttribArray) F(FramebufferTexture2D) F(GenBuffers) F(GenerateMipmap) \
    F(GenFramebuffers) F(GenTextures) F(GetProgramInfoLog) F(GetProgramiv) \
    F(GetShaderInfoLog) F(GetShaderiv) F(GetUniformLocation) F(LinkProgram) F(PixelStorei) \
    F(ReadPixels) F(Scissor) F(ShaderSource) F(TexImage2D) F(TexParameteri) F(TexSubImage2D) \
    F(Uniform1f) F(Uniform1i) F(Uniform4f) F(UseProgram) F(VertexAttribPointer) F(Viewport)
// clang-format on

// Asked for by name, because which library has them depends on the device.
struct Functions {
#define F(name) decltype(&::gl##name) name;
    GL_FUNCTIONS(F)
#undef F
} gl;

// Set at the end of the constructor, so get() gives nothing out while loading or compiling can
// still fail.
GlDevice* device = nullptr;

/// Textures end anywhere, also without a device; their numbers are given back at the next frame.
std::vector<uint32_t>& endedTextures() {
    // Lives on the heap and is not destroyed at exit, so a texture held by a static object can
    // still add its number, however late it ends.
    static auto& all = *new std::vector<uint32_t>;
    return all;
}
// Entries are made by frameOf() and must go together with their texture: OpenGL may hand the same
// number out again, and an old entry would then lead to a frame without the new texture.
std::map<uint32_t, uint32_t> frames;  // what draws into a texture, by the texture's number

constexpr const char* Precision = "#ifdef GL_ES\nprecision highp float;\n#endif\n";

constexpr const char* VertexShader = R"(
attribute vec2 place;
attribute vec2 point;
attribute vec4 color;
attribute vec4 look;
uniform vec4 view;  // scale, then shift, from the world to the picture
varying vec2 vPoint;
varying vec2 vPlace;
varying vec4 vColor;
varying vec4 vLook;
void main() {
    vPoint = point;
    vPlace = place;
    vColor = color;
    vLook = look;
    gl_Position = vec4(place * view.xy + view.zw, 0.0, 1.0);
}
)";

// Colours are premultiplied: white is the alpha.
constexpr const char* FragmentShader = R"(
uniform sampler2D picture;
uniform float time;
varying vec2 vPoint;
varying vec2 vPlace;
varying vec4 vColor;
varying vec4 vLook;
void main() {
    vec4 color = texture2D(picture, vPoint) * vColor;
    if (vLook != vec4(0.0)) {
        float light = dot(color.rgb, vec3(0.299, 0.587, 0.114));
        vec3 ice = vec3(0.35, 0.68, 0.95) * (0.25 * color.a + 0.75 * light) + 0.25 * color.a * vec3(0.6, 0.9, 1.0);
        color.rgb = mix(color.rgb, ice, vLook.y * 0.9);
        float sheen = 0.5 + 0.5 * sin((vPlace.x + vPlace.y) * 5.0 - time * 6.0);
        vec3 guard = color.rgb * 0.7 + vec3(1.0, 0.82, 0.35) * color.a * (0.18 + 0.3 * sheen * sheen * sheen);
        color.rgb = mix(color.rgb, guard, vLook.z);
        float flame = 0.5 + 0.5 * sin(time * 9.0 - vPlace.y * 7.0 + 2.0 * sin(vPlace.x * 5.0 + time * 5.0));
        vec3 fire = vec3(1.0, 0.28 + 0.45 * flame, 0.08) * (0.35 * color.a + 0.75 * light);
        color.rgb = mix(color.rgb, fire, vLook.w * (0.55 + 0.3 * flame));
        color.rgb = mix(color.rgb, vec3(color.a), vLook.x);
        color.rgb = min(color.rgb, vec3(1.0));
    }
    gl_FragColor = color;
}
)";

uint32_t compile(uint32_t kind, const char* source) {
    const uint32_t shader = gl.CreateShader(kind);
    const char* parts[] = {Precision, source};
    gl.ShaderSource(shader, 2, parts, nullptr);
    gl.CompileShader(shader);
    int fine = 0;
    gl.GetShaderiv(shader, GL_COMPILE_STATUS, &fine);
    if (!fine) {
        char text[1000] = "";
        gl.GetShaderInfoLog(shader, sizeof text, nullptr, text);
        fail(std::string("the shader cannot be used: ") + text);
    }
    return shader;
}

uint32_t makeTexture(int width, int height, const void* pixels) {
    uint32_t texture = 0;
    gl.GenTextures(1, &texture);
    gl.BindTexture(GL_TEXTURE_2D, texture);
    // The default reduction filter expects smaller copies, and a texture without them would be
    // sampled as black. Clamping is what version 2 of OpenGL ES demands for sizes that are not
    // powers of two.
    gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    gl.TexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
    return texture;
}
}  // namespace

Texture::~Texture() {
    if (device) endedTextures().push_back(device);
}

GlDevice* GlDevice::get() {
    return ::device;
}

GlDevice::GlDevice() {
#define F(name)                                                                       \
    gl.name = reinterpret_cast<decltype(gl.name)>(SDL_GL_GetProcAddress("gl" #name)); \
    if (!gl.name) fail("the graphics device lacks gl" #name);
    GL_FUNCTIONS(F)
#undef F
    _program = gl.CreateProgram();
    const uint32_t vertex = compile(GL_VERTEX_SHADER, VertexShader);
    const uint32_t fragment = compile(GL_FRAGMENT_SHADER, FragmentShader);
    gl.AttachShader(_program, vertex);
    gl.AttachShader(_program, fragment);
    // Numbers them in this order: place 0, point 1, color 2, look 3. beginFrame() uses the same
    // numbers, and they count only if they are bound before linking.
    uint32_t place = 0;
    for (const char* name : {"place", "point", "color", "look"})
        gl.BindAttribLocation(_program, place++, name);
    gl.LinkProgram(_program);
    gl.DeleteShader(vertex);
    gl.DeleteShader(fragment);
    int fine = 0;
    gl.GetProgramiv(_program, GL_LINK_STATUS, &fine);
    if (!fine) fail("the shaders do not fit together");
    int version = 0;
    SDL_GL_GetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, &version);
    // Version 2 of OpenGL ES cannot limit the levels, so there upload() keeps to the full size. If
    // the version cannot be asked for, 0 has the same effect.
    _hasLevels = version >= 3;
    _viewPlace = gl.GetUniformLocation(_program, "view");
    _timePlace = gl.GetUniformLocation(_program, "time");
    gl.GenBuffers(1, &_vertices);
    gl.GenBuffers(1, &_indices);
    // Bound for batches without a texture: sampling gives 1 in each channel, which leaves the
    // vertex colour as it is.
    const uint32_t white = 0xffffffff;
    _white = makeTexture(1, 1, &white);
    ::device = this;
}

GlDevice::~GlDevice() {
    // The context ends with everything in it.
    ::device = nullptr;
    frames.clear();
    endedTextures().clear();
}

void GlDevice::beginFrame() {
    for (const uint32_t texture : std::exchange(endedTextures(), {})) {
        gl.DeleteTextures(1, &texture);
        const auto frame = frames.find(texture);
        if (frame == frames.end()) continue;
        gl.DeleteFramebuffers(1, &frame->second);
        frames.erase(frame);
    }
    gl.UseProgram(_program);
    // The remainder keeps the float fine enough for smooth motion: 12345.5 seconds become 345.5.
    gl.Uniform1f(_timePlace, float(std::fmod(Time::nowReal(), 1000)));
    gl.Enable(GL_BLEND);
    // The source is added as it is, since its colour already contains the alpha: half covered
    // white, 0.5, over 0.2 gives 0.5 + 0.2 * 0.5 = 0.6.
    gl.BlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // The attribute pointers below remember the buffer bound here, and draw() fills whichever
    // buffers are bound, so this comes first and nothing else may rebind them during the frame.
    gl.BindBuffer(GL_ARRAY_BUFFER, _vertices);
    gl.BindBuffer(GL_ELEMENT_ARRAY_BUFFER, _indices);
    const auto field = [](uint32_t place, int count, uint32_t type, bool normalized, size_t offset) {
        gl.EnableVertexAttribArray(place);
        gl.VertexAttribPointer(place, count, type, normalized, sizeof(DrawList::Vertex),
                               reinterpret_cast<const void*>(offset));
    };
    field(0, 2, GL_FLOAT, false, offsetof(DrawList::Vertex, x));
    field(1, 2, GL_FLOAT, false, offsetof(DrawList::Vertex, u));
    field(2, 4, GL_UNSIGNED_BYTE, true, offsetof(DrawList::Vertex, color));
    // Bytes 0 to 255 arrive as 0 to 1. In the fragment shader they weigh, in order, white, ice,
    // guard and fire; with all four at zero the effects are skipped.
    field(3, 4, GL_UNSIGNED_BYTE, true, offsetof(DrawList::Vertex, look));

    const Vec2 size = Screen::pixels();
    // At equal sizes the frame goes straight into the window. Otherwise the texture is kept from
    // frame to frame and made anew only when the size changes.
    if (size == Screen::window()) {
        _screen = nullptr;
    } else if (!_screen || _screen->width != int(size.x) || _screen->height != int(size.y)) {
        _screen = make<Texture>(int(size.x), int(size.y));
    }
    draw({}, {{}, 1, size}, {0, 0, 0, 1});
}

void GlDevice::endFrame() {
    if (!_screen) return;
    // Taken out for the moment, because draw() without a target would choose _screen again and the
    // texture would be drawn into itself. It is put back for the next frame.
    const Shared<Texture> drawn = std::exchange(_screen, nullptr);
    const View view{{}, 1, Screen::window()};
    const Rect all = view.world();
    DrawList list;
    list.quad(drawn,
              {{{all.x, all.y},
                {all.x + all.width, all.y},
                {all.x + all.width, all.y + all.height},
                {all.x, all.y + all.height}}},
              {0, 0, float(drawn->width), float(drawn->height)}, {});
    draw(list, view, {});
    _screen = drawn;
}

void GlDevice::draw(const DrawList& list, const View& view, Color background, Texture* target) {
    if (!target) target = _screen.get();
    // The first row of a texture is its top one, that of the window its lowest.
    const float up = target ? -1 : 1;
    gl.BindFramebuffer(GL_FRAMEBUFFER, target ? frameOf(*target) : 0);
    gl.Viewport(0, 0, int(view.pixels.x), int(view.pixels.y));
    // Clearing obeys the scissor, and the last list may have left it on.
    gl.Disable(GL_SCISSOR_TEST);
    if (background.a > 0) {
        const float a = background.a;
        gl.ClearColor(background.r * a, background.g * a, background.b * a, a);
        gl.Clear(GL_COLOR_BUFFER_BIT);
    }
    if (list.batches().empty()) return;

    // halfHeight reaches from the centre to the upper edge, and the width follows from the pixels.
    // With 1920 x 1080 pixels and a halfHeight of 5, x is scaled by 1080 / (5 * 1920) = 0.1125 and
    // y by 0.2, so in the window a point 5 above the centre lands on 1, the edge.
    const Vec2 scale{view.pixels.y / (view.halfHeight * view.pixels.x), up / view.halfHeight};
    gl.Uniform4f(_viewPlace, scale.x, scale.y, -view.center.x * scale.x, -view.center.y * scale.y);
    gl.BufferData(GL_ARRAY_BUFFER, ptrdiff_t(list.vertices().size() * sizeof(DrawList::Vertex)),
                  list.vertices().data(), GL_STREAM_DRAW);
    gl.BufferData(GL_ELEMENT_ARRAY_BUFFER, ptrdiff_t(list.indices().size() * sizeof(uint32_t)),
                  list.indices().data(), GL_STREAM_DRAW);
    bool clipped = false;
    for (const DrawList::Batch& batch : list.batches()) {
        if (batch.texture) {
            upload(*batch.texture);
        } else {
            gl.BindTexture(GL_TEXTURE_2D, _white);
        }
        // A width of zero stands for no clip. The test is switched only where that changes between
        // batches.
        const bool clip = batch.clip.width > 0;
        if (clip != clipped) (clip ? gl.Enable : gl.Disable)(GL_SCISSOR_TEST);
        clipped = clip;
        if (clip) {
            const Vec2 low = view.toPixel({batch.clip.x, batch.clip.y});
            const Vec2 high =
                view.toPixel({batch.clip.x + batch.clip.width, batch.clip.y + batch.clip.height});
            // A texture is drawn upside down, so its scissor counts from the other end: in a
            // height of 1080, a clip from 200 to 300 begins at 1080 - 300 = 780.
            const float first = target ? view.pixels.y - high.y : low.y;
            gl.Scissor(int(std::round(low.x)), int(std::round(first)), int(std::round(high.x - low.x)),
                       int(std::round(high.y - low.y)));
        }
        gl.DrawElements(GL_TRIANGLES, int(batch.count), GL_UNSIGNED_INT,
                        reinterpret_cast<const void*>(size_t(batch.first) * sizeof(uint32_t)));
    }
}

void GlDevice::upload(Texture& texture) {
    if (!texture.device) {
        // Taken out before it is called, so unpacking is tried just once, even if it fails.
        const auto unpack = std::exchange(texture.unpack, nullptr);
        if (unpack) guarded("a texture", [&] { texture.pixels = unpack(); });
        const void* const pixels = texture.pixels.empty() ? nullptr : texture.pixels.data();
        texture.device = makeTexture(texture.width, texture.height, pixels);
        // Packed pictures are often drawn much smaller than they are. Beyond this level their neighbours
        // would shine through. Pages of letters change, and their smaller copies would not.
        if (unpack && pixels && _hasLevels) {
            constexpr uint32_t LastLevel = 0x813D;  // of the phones' third version
            // Level 2 is a quarter of each side, 1024 down to 256. Set first, it also bounds what
            // is generated.
            gl.TexParameteri(GL_TEXTURE_2D, LastLevel, 2);
            gl.GenerateMipmap(GL_TEXTURE_2D);
            gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
        }
        // clear() would keep the memory; the swap gives it back, as the device now holds the
        // picture.
        std::vector<uint8_t>().swap(texture.pixels);
    }
    gl.BindTexture(GL_TEXTURE_2D, texture.device);
    // Also runs for a texture made just now, whose changes may have been queued before its first
    // use. They go in order, so a later part wins where two overlap.
    for (const Texture::Part& part : texture.changes) {
        gl.TexSubImage2D(GL_TEXTURE_2D, 0, part.x, part.y, part.width, part.height, GL_RGBA, GL_UNSIGNED_BYTE,
                         part.rgba.data());
    }
    texture.changes.clear();
}

uint32_t GlDevice::frameOf(Texture& target) {
    if (!target.device) upload(target);
    // A missing entry springs up as 0, which no generated frame has, so the frame is built on
    // first use and found afterwards.
    uint32_t& frame = frames[target.device];
    if (!frame) {
        gl.GenFramebuffers(1, &frame);
        gl.BindFramebuffer(GL_FRAMEBUFFER, frame);
        gl.FramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, target.device, 0);
        if (gl.CheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE) {
            fail("the device cannot draw into a texture");
        }
    }
    return frame;
}

GlDevice::Picture GlDevice::readWindow() {
    const Vec2 size = Screen::window();
    Picture picture{int(size.x), int(size.y), {}};
    const size_t row = size_t(picture.width) * 4;
    picture.rgba.resize(row * picture.height);
    gl.BindFramebuffer(GL_FRAMEBUFFER, 0);
    gl.ReadPixels(0, 0, picture.width, picture.height, GL_RGBA, GL_UNSIGNED_BYTE, picture.rgba.data());
    // OpenGL gives the lowest row first. Rows are swapped from the outside in: with 5 rows, 0 and
    // 4, then 1 and 3, and the middle one stays.
    for (int y = 0; y < picture.height / 2; ++y) {
        std::swap_ranges(&picture.rgba[y * row], &picture.rgba[y * row] + row,
                         &picture.rgba[(picture.height - 1 - y) * row]);
    }
    return picture;
}

void GlDevice::saveWindow(const std::string& file) {
    const Picture picture = readWindow();
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = png_uint_32(picture.width);
    image.height = png_uint_32(picture.height);
    image.format = PNG_FORMAT_RGBA;
    if (!png_image_write_to_file(&image, file.c_str(), 0, picture.rgba.data(), 0, nullptr)) {
        fail(file + " cannot be written: " + image.message);
    }
    log("wrote " + file);
}
