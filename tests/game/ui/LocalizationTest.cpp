/*
 * Tests how a key becomes text and how labels keep up when the language changes. The fixture puts
 * its own small table in place of the game's, and choose() switches the language, the font and the
 * dictionary made from that table. Labels set through the manager are remembered with their key
 * and parameters, and ReloadLocalText() writes them anew. Those set through the static methods of
 * LocalizationText are written once and then left alone.
 */
#include "../GameTest.h"
#include "core/GameRoot.h"
#include "core/base/Json.h"
#include "platform/Label.h"
#include "platform/SceneObject.h"
#include "player/ClientUserDataContainer.h"
#include "ui/LocalizationDataContainer.h"
#include "ui/LocalizationText.h"
#include "ui/LocalizationTextManager.h"

namespace {
class LocalizationTest : public GameTest {
protected:
    LocalizationTest() {
        container = New;
        GameRoot::instance->LocalDataManager = container;
        // In this raw string the \\n of LEVEL reaches the table as a backslash and an n, not as a
        // line break. Labels turn it into a break, while GetStringWithLocalKey() returns it as it
        // stands.
        container->ServerLocal = fromJson<List<Shared<LocalData>>>(R"([
            {"Key":"YES","Korean":"예","en":"Yes"},
            {"Key":"OK","Korean":"[@R]YES","en":"[@R]YES"},
            {"Key":"LOOP","Korean":"[@R]LOOP","en":"[@R]LOOP"},
            {"Key":"ASK","Korean":"{0}? {1}","en":"{0}? {1}","Param":["YES","[@S]{0}"]},
            {"Key":"PLAIN","Korean":"{{","en":"{{"},
            {"Key":"BARE","Korean":"{{","en":"{{","Param":[]},
            {"Key":"BROKEN","Korean":"{3}","en":"{3}"},
            {"Key":"COLOR","Korean":"[Ally]a[-] [#FF0000]b[-] [#FF0000]c[-][#","en":""},
            {"Key":"LEVEL","Korean":"레벨 {0}\\n","en":"Level {0}\\n"}])");
        choose(Language::Korean);
    }
    void choose(Language language) {
        texts().SelectCountry = language;
        texts().UpdateGlobalFont();
        // The dictionary holds a single language, so it has to be made again. Labels already
        // written keep their text until ReloadLocalText().
        GameRoot::instance->LocalDataDic = container->GetServerLocalData(language);
    }
    static LocalizationTextManager& texts() { return *LocalizationTextManager::instance; }
    static Label& label() { return SceneObject::create().add<Label>(); }

    Shared<LocalizationDataContainer> container;
};

TEST_F(LocalizationTest, KeysResolveThroughRedirectsAndParameters) {
    // [@R] goes on to another key, and one that leads back to itself ends as an empty text. In ASK
    // the first parameter is itself a key, while [@S] hands its {0} through for the caller to
    // fill. PLAIN has no parameters and keeps its two braces; BARE has an empty list, is formatted
    // all the same, and so its doubled brace becomes one.
    const std::pair<const char*, const char*> cases[] = {{"YES", "예"},
                                                         {"OK", "예"},
                                                         {"NONE", "@NONE"},
                                                         {"LOOP", ""},
                                                         {"ASK", "예? {0}"},
                                                         {"PLAIN", "{{"},
                                                         {"BARE", "{"},
                                                         {"BROKEN", "{3}"},
                                                         {"COLOR",
                                                          "<color=lime>a</color> <color=#FF0000ff>b</color> "
                                                          "<color=#FF0000ff>c</color>[#"}};
    for (const auto& [key, text] : cases) EXPECT_EQ(texts().GetStringWithLocalKey(key), text) << key;
    EXPECT_EQ(texts().GetStringWithLocalKey("ASK", "지금"), "예? 지금");
    // One value cannot fill {3}, so the text comes back unformatted instead of failing.
    EXPECT_EQ(texts().GetStringWithLocalKey("BROKEN", "x"), "{3}");
}

TEST_F(LocalizationTest, LabelsFollowTheLanguage) {
    Label &key = label(), &filled = label(), &literal = label(), &bound = label(), &bare = label();
    // This label brings its key along in the component, so the call below hands over just the
    // parameter.
    bound.object().add<LocalizationText>().LocalText = "LEVEL";
    const List<std::string> level = {"3"};
    texts().SetUpText(&key, "YES");
    texts().SetUpTextWithParameter(&filled, "LEVEL", level);
    texts().SetUpText(&literal, "김등불", true);
    texts().SetUpParameterOnLocalKey(&bound, "7");
    texts().SetUpTextWithParameter(&bare, "LEVEL", "");
    EXPECT_EQ(filled.text, "레벨 3\n");
    EXPECT_EQ(texts().GetStringWithLocalKey("LEVEL", "1"), "레벨 1\\n");
    // The manager kept this list and not the text made from it, so the reload shows the 4.
    level[0] = "4";  // the caller's own list
    choose(Language::English);
    texts().ReloadLocalText();
    EXPECT_EQ(key.text, "Yes");
    EXPECT_EQ(filled.text, "Level 4\n");
    EXPECT_EQ(literal.text, "김등불");
    EXPECT_EQ(bound.text, "Level 7\n");
    EXPECT_EQ(bare.text, "Level \n");
    EXPECT_EQ(key.font->name, texts().GetFont(FontType::Default)->name);
    SceneObject::destroy(&key.object());
    // The destroyed label gets a frame to go away before the cleaning; four of the five entries
    // remain.
    advance(0.02);
    texts().RemoveGarbage();
    EXPECT_EQ(texts().ManagerDic.count(), 4);
}

TEST_F(LocalizationTest, TextsThatPassStayInTheirLanguage) {
    Label& passing = label();
    const Shared<Font> font = passing.font;
    LocalizationText::SetUpTextWithParameter(&passing, "LEVEL", "3");
    EXPECT_EQ(passing.text, "레벨 3\n");
    choose(Language::English);
    texts().ReloadLocalText();
    EXPECT_EQ(passing.text, "레벨 3\n");
    // The font stays too, although choose() has updated the global one.
    EXPECT_EQ(passing.font, font);
    LocalizationText::SetUpParameterOnLocalKey(&passing, "3");  // it is bound to no key
    EXPECT_EQ(passing.text, "레벨 3\n");
}

TEST_F(LocalizationTest, TheSavedLanguageMustStillBeOffered) {
    for (const auto& [saved, shown] :
         {std::pair("{\"SelectLanguage\":23}", Language::Korean),
          std::pair("{\"SelectLanguage\":36}", Language::Thai),
          std::pair("{\"SelectLanguage\":5}", Language::English), std::pair("{\"Sel", Language::English)}) {
        ClientUserDataContainer::SaveUserData("LocalLanguage", saved, false, "DefaultUser");
        texts().InitLocalLanguage();
        EXPECT_EQ(texts().SelectCountry, shown) << saved;
    }
    EXPECT_EQ(takeFailures().size(), 1u) << "the damaged one";
    // The last case left English selected, and choosing it again reports that nothing changed.
    EXPECT_FALSE(texts().ChangeLocalCountry(Language::English));
}
}  // namespace
