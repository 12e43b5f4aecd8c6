// What people wrote in assets/templates.
#include <regex>

#include "TablesTest.h"
#include "platform/Template.h"

namespace {
class AllTemplatesTest : public TablesTest {
protected:
    /// Calls the operation with the path and the text of each file.
    template <class Operation>
    static void each(Operation operation) {
        const std::filesystem::path folder = Files::appFolder() + "/../../assets/templates";
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
            if (entry.path().extension() != ".xml") continue;
            operation(entry.path().lexically_relative(folder).string(), Files::read(entry.path()));
        }
    }
};

TEST_F(AllTemplatesTest, AreRight) {
    int count = 0;
    each([&](const std::string& path, const std::string& text) {
        if (path.starts_with("Piece/")) return;  // read where they are used
        ++count;
        EXPECT_NO_THROW(Template::read(path, text)) << path;
    });
    EXPECT_GT(count, 0);
}

TEST_F(AllTemplatesTest, NameTextsThatExist) {
    const auto& texts = GameRoot::instance->LocalDataDic;
    const std::regex keys("\\b(key|title)=\"([A-Z0-9_]+)\"");
    each([&](const std::string& path, const std::string& text) {
        for (std::sregex_iterator at(text.begin(), text.end(), keys), end; at != end; ++at) {
            EXPECT_TRUE(texts.contains((*at)[2].str())) << path << " shows the unknown text " << (*at)[2];
        }
    });
}
}  // namespace
