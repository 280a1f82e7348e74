/*
 * Checks the reading of the translation table, the content check that reports faulty texts, and
 * the keys used in the code. The first tests feed small tables to ZephkitCsvLocalizationProvider,
 * which assigns languages by column position. The last one reads the real table and looks up the
 * string literals of the built game assembly that look like text keys.
 */
using System.Globalization;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

namespace Tidemark.Game.Tests.Services;

public sealed partial class TextTableTests
{
    /// <summary>
    /// Column 1 after the key is English, 3 German, 9 Chinese and 12 Arabic. The first row is a
    /// heading with free wording, plain_key has a quoted cell with a comma and a line break, and
    /// its row ends early.
    /// </summary>
    private const string Table = """
        whatever, it, says
        plain_key, "One, two
        three", , Eins
        late_key,Hello,,,,,,,,你好,,,مرحبا
        """;

    [Fact]
    public void AMissingTranslationIsShownInEnglish()
    {
        var provider = ZephkitCsvLocalizationProvider.CreateFromFile(new StringReader(Table));
        Assert.Equal(12, provider.GetSupportedCultures().Count());
        // The heading row is not a text, and keys are compared with their case.
        Assert.Null(provider.GetLocalizedString("whatever"));
        Assert.Null(provider.GetLocalizedString("Plain_key"));

        Assert.Equal(("Eins", "de-DE"), In("de-DE", "plain_key"));
        // The Russian cell is blank and the Chinese one is beyond the end of the row. Both give
        // the English text, together with the culture it really comes from.
        Assert.Equal(("One, two\nthree", "en-US"), In("ru-RU", "plain_key"));
        Assert.Equal(("One, two\nthree", "en-US"), In("zh-CN", "plain_key"));
        Assert.Equal(("你好", "zh-CN"), In("zh-CN", "late_key"));
        Assert.Equal(("مرحبا", "ar"), In("ar", "late_key"));

        (string, string) In(string language, string key)
        {
            Assert.True(provider.TryChangeCurrentCulture(CultureInfo.GetCultureInfo(language)));
            var result = provider.GetLocalizedString(key)!.Value;
            // The line break inside the table depends on how the source was saved, so it is made
            // the same before comparing.
            return (result.Value.ReplaceLineEndings("\n"), result.Culture.Name);
        }
    }

    [Fact]
    public void OneRowSaysWhichLanguagesAreOffered()
    {
        // Only a + offers a language, with spaces around it ignored. "no" and cells left blank or
        // out do not count, which leaves columns 1 and 9.
        var provider = ZephkitCsvLocalizationProvider.CreateFromFile(new StringReader("key\n_enable_lang,+ ,no,,,,,,,+\n"));
        Assert.Equal(["en-US", "zh-CN"], provider.GetSupportedCultures().Select(culture => culture.Name));
        Assert.False(provider.TryChangeCurrentCulture(CultureInfo.GetCultureInfo("de-DE")));
        Assert.Equal("en-US", provider.CurrentCulture.Name);
    }

    [Fact]
    public void ATableThatCannotBeTrustedIsRefused()
    {
        Assert.Contains("'a' in line 4", Assert.Throws<ArgumentException>(() => Read("key\na,1\nb,2\na,3\n")).Message, StringComparison.Ordinal);
        // The quote is never closed, and the cell runs on for 33,000 characters.
        Assert.Throws<InvalidDataException>(() => Read("key\na,\"" + new string('x', 33_000)));

        static ZephkitCsvLocalizationProvider Read(string table) => ZephkitCsvLocalizationProvider.CreateFromFile(new StringReader(table));
    }

    [Fact]
    public void TheCheckNamesWhatIsMissingAndWhere()
    {
        var content = new ContentLibrary(typeof(TextCheck).Assembly);
        content.AddText("localization_table.csv", "key,en-US,ru-RU\n_enable_lang,+,+\nwood_key,{0} wood,дерево\nstone_key,Stone\n");
        content.AddText("Sign.prefab.yaml", "Text:\nLocalizedTextModule: wod_key\n");
        Assert.Equal(
            [
                "Sign.prefab.yaml(2,22): There is no text 'wod_key'. Did you mean 'wood_key'?",
                "localization_table.csv(3,1): 'wood_key' has other places such as {0} in ru-RU than in en-US.",
                "localization_table.csv(4,1): 'stone_key' has no text in column 3, ru-RU.",
            ],
            content.Check().Select(error => error.ToString()));
    }

    [Fact]
    public void CodeAsksOnlyForTextsThatAreThere()
    {
        var table = File.ReadAllText(Directory.EnumerateFiles(new Platform().ContentFolder, TextCheck.TableName, SearchOption.AllDirectories).Single());
        var provider = ZephkitCsvLocalizationProvider.CreateFromFile(new StringReader(table));
        // Finds only keys that stand whole in the code; one put together at run time is not seen.
        string[] keys = [.. ReadLiterals(typeof(TextCheck).Assembly.Location).Where(text => TextKey().IsMatch(text))];
        Assert.All(keys, key => Assert.True(provider.HasLocalizedString(key), key));
    }

    private static IEnumerable<string> ReadLiterals(string assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly));
        var metadata = file.GetMetadataReader();
        // Offset 0 of the string heap is its empty first entry, so the walk starts at 1 and ends
        // when there is no next handle.
        for (var literal = MetadataTokens.UserStringHandle(1); !literal.IsNil; literal = metadata.GetNextHandle(literal))
            yield return metadata.GetUserString(literal);
    }

    /// <summary>
    /// Matches "wood_key", but neither "Plain_key" nor "_enable_lang".
    /// </summary>
    [GeneratedRegex("^[a-z][a-z0-9_]*_key$")]
    private static partial Regex TextKey();
}
