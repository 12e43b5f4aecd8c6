/*
 * Covers small helpers: reading enums and arguments from text, a ring of fixed size, the log,
 * seeded draws and an object that removes itself. The parser and ring tests run without a game.
 * Those on CoreServices do need one, and its log reader gathers the messages in one string, so
 * that a single comparison checks their texts, order and number.
 */
#include "../GameTest.h"
#include "core/ArgParser.h"
#include "core/CircularQueue.h"
#include "core/DebugLog.h"
#include "core/Destroy.h"
#include "core/Probability.h"
#include "net/Server_Https.h"
#include "platform/Log.h"

namespace {
// The values are 0, 1, 2 and 4, so Gold and Stone together make 3, which has no name of its own.
NAMED_ENUM(Coin, None, Gold, Stone, Gem = 4)

class CoreServices : public GameTest {
protected:
    CoreServices() {
        setLogReader([this](LogLevel, std::string_view text) { written += std::string(text) + ";"; });
    }
    std::string written;
};
}  // namespace

TEST(EnumParser, WantsExactNamesOrNumbers) {
    // Spaces around a name are ignored, names joined by commas combine their bits, and a number
    // passes even if no name has it.
    const std::pair<const char*, Coin> texts[] = {{"Gold", Coin::Gold},
                                                  {" Gold ", Coin::Gold},
                                                  {"4", Coin::Gem},
                                                  {"Gold, Stone", Coin(3)},
                                                  {"-1", Coin(-1)}};
    for (const auto& [text, coin] : texts) EXPECT_EQ(EnumParser::Parse<Coin>(text), coin) << text;
    // Case counts here, and a list may hold names but not numbers.
    for (const char* wrong : {"gold", "", "Gold,", "1,2", "Copper"}) {
        EXPECT_THROW(EnumParser::Parse<Coin>(wrong), Failure) << wrong;
    }
}

TEST(ArgParser, GivesDefaultsForWhatIsMissing) {
    // Each position is one case for the calls below: a number, a word, a padded bool, an empty
    // text, a name in the wrong case and a digit.
    const List<std::string> values = {"5", "x", " TRUE ", "", "gOLD", "1"};
    EXPECT_EQ(ArgParser::GetValueInt(values, 0, 7), 5);
    EXPECT_EQ(ArgParser::GetValueInt(values, 1, 7), 7);
    EXPECT_EQ(ArgParser::GetValueInt(values, 9, 7), 7);
    EXPECT_EQ(ArgParser::GetValueInt(List<int>{3}, 0, 7), 3);
    EXPECT_EQ(ArgParser::GetValueInt(List<int>(), 0, 7), 7);
    EXPECT_TRUE(ArgParser::GetValueBool(values, 2, false));
    EXPECT_TRUE(ArgParser::GetValueBool(values, 3, true));
    // "1" is a present value that isn't true, so it gives false; the empty text at 3 gives the
    // default instead.
    EXPECT_FALSE(ArgParser::GetValueBool(values, 5, true));
    EXPECT_EQ(ArgParser::GetValueEnum(values, 4, Coin::Gem), Coin::Gold);
    EXPECT_EQ(ArgParser::GetValueEnum(values, 3, Coin::Gem), Coin::Gem);
    // An unknown name gives None, not the default. The default is for empty text, and case doesn't
    // matter as it does in EnumParser.
    EXPECT_EQ(ArgParser::GetValueEnum(values, 1, Coin::Gem), Coin::None);
    EXPECT_TRUE(ArgParser::HasValueInt("1:5:9", 5));
    // The parts between colons are matched as whole texts: 5 isn't found inside "15", nor in " 5"
    // with its space, and empty text doesn't count as 0.
    EXPECT_FALSE(ArgParser::HasValueInt("15", 5) || ArgParser::HasValueInt("1: 5", 5) ||
                 ArgParser::HasValueInt("", 0));
}

TEST(CircularQueue, KeepsTheNewestItems) {
    Assets::Scripts::CircularQueue<std::string> ring(3);
    EXPECT_EQ(ring.Dequeue(), "");
    // The ring holds three, so "d" pushes out "a". Peek() then sees the oldest item, "b", and
    // ReversePeek() the newest, "d".
    for (const char* item : {"a", "b", "c", "d"}) ring.Enqueue(item);
    EXPECT_TRUE(ring.ToList().sameElements({"b", "c", "d"}));
    EXPECT_EQ(ring.Peek() + ring.ReversePeek(), "bd");
    EXPECT_EQ(ring.Dequeue(), "b");
    EXPECT_EQ(ring.Count(), 2);
    ring.Clear();
    EXPECT_EQ(ring.ReversePeek(), "");
    EXPECT_TRUE(ring.ToList().isEmpty());
}

TEST_F(CoreServices, TheLogIsSilentInTheLiveBuild) {
    DebugLog::Log(5);
    DebugLog::LogWarning("careful");
    // Messages pass while no server instance exists and again once DevVersion is true. In between,
    // an instance with DevVersion unset swallows "live".
    SceneObject& connection = SceneObject::create("connection");
    Server_Https::instance = &connection.add<Server_Https>();
    DebugLog::LogError("live");
    Server_Https::instance->DevVersion = true;
    DebugLog::LogError(Failure("wrong"));
    EXPECT_EQ(written, "5;careful;wrong;");
}

TEST_F(CoreServices, SeededDrawsRepeatAndReversedBoundsAreTold) {
    auto& draws = Probability::seedProbability();
    const int first = draws.RandomRange(0, 1'000'000);  // as if seeded with 0
    draws.SetSeedNumber(0);
    EXPECT_EQ(draws.RandomRange(0, 1'000'000), first);
    // Reversed bounds return the first one and log a message, even with Ondebug off.
    EXPECT_EQ(Probability::RandomRange(3, 1), 3);
    // Random1000() shows up in the log because of this flag; the draws before it left no message
    // of their own.
    draws.Ondebug = true;
    draws.Random1000(5);
    EXPECT_EQ(written, "작은 수가 더 크게 입력됨 RandomRange;Random1000;");
}

TEST_F(CoreServices, DestroyRemovesItsObject) {
    const Ref<SceneObject> object = &SceneObject::create("object");
    object->add<Destroy>().DestroyThis();
    // The object is checked after a step of game time. The Ref doesn't keep it alive and turns
    // false once it is gone.
    advance(0.1);
    EXPECT_FALSE(object);
}
