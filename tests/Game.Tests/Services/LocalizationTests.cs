/*
 * Checks that labels and direct lookups follow the current language, fall back when a text is
 * missing, and show Arabic in the right order. Most label tests call Start, which fills the
 * in-memory provider and runs the LocalizationService singleton, and then create the Sign prefab
 * built in Content. Where a test leaves Start out or calls it late, that order is the point. A
 * label change may show at once, on the next Tick or only after a forced update, and the tests
 * tell these apart.
 */
namespace Tidemark.Game.Tests.Services;

public sealed class LocalizationTests : IDisposable
{
    private readonly World _world = new(Content()) { ThrowsErrors = true };
    private readonly InMemoryLocalizationProvider _texts = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void EveryVisibleTextFollowsTheLanguage()
    {
        Start("en-US");
        var sign = _world.Instantiate(_world.Content.FindPrefab("Sign")!).GetComponent<Text>()!;
        Assert.Equal("Wood", sign.Value);

        Assert.True(LocalizationService.Instance.SetCurrentCulture("de-DE"));
        // The label picks up the new language on the next tick, while lookups through the service
        // follow at once.
        _world.Tick();
        Assert.Equal("Holz", sign.Value);
        Assert.Equal("1,5 Holz", LocalizationService.Instance.GetLocalizedString("count_key", 1.5));
        // Changing the language also changes the current culture of .NET, so plain interpolation
        // writes a decimal comma too.
        Assert.Equal("1,5", $"{1.5}");

        // A language without texts is refused with false, and the one before it stays in force.
        Assert.False(LocalizationService.Instance.SetCurrentCulture("fr-FR"));
        Assert.Equal("de-DE", LocalizationService.Instance.CurrentCultureName);
    }

    [Fact]
    public void AMissingTextIsShownAsItsKeyAndLoggedOnce()
    {
        Start("de-DE");
        using var log = new LogCapture();
        var service = LocalizationService.Instance;
        Assert.Equal("no_such_key", service.GetLocalizedString("no_such_key"));
        Assert.Equal("no_such_key", service.GetLocalizedString("no_such_key"));
        // Both lookups return the key, but only the first writes a warning.
        Assert.Equal("There is no text 'no_such_key'.", Assert.Single(log.Warnings));
        // English stands in, and writes the number its own way.
        Assert.Equal("1.5 stone", service.GetLocalizedString("english_only_key", 1.5));
        // The text has three places and gets one argument. It comes back unformatted instead of
        // throwing a FormatException.
        Assert.Equal("{0} {1} {2}", service.GetLocalizedString("greedy_key", 1));
    }

    [Fact]
    public void ALabelThatComesTooEarlyIsFilledLater()
    {
        var sign = _world.Instantiate(_world.Content.FindPrefab("Sign")!);
        Assert.Equal("...", sign.GetComponent<Text>()!.Value);
        Assert.Equal(LocalizationService.ServiceNotReadyMessage, Assert.Throws<InvalidOperationException>(() => LocalizationService.Instance.GetLocalizedString("wood_key")).Message);
        // Running the service fills labels that already exist, with no tick needed.
        Start("en-US");
        Assert.Equal("Wood", sign.GetComponent<Text>()!.Value);
    }

    [Fact]
    public void ALabelWithoutTranslationsShowsItsOwnWords()
    {
        // The service runs here without a provider, so it is ready but has no texts at all.
        LocalizationService.Instance.Run();
        var sign = _world.Instantiate(_world.Content.FindPrefab("Sign")!).GetComponent<LocalizedTextModule>()!;
        Assert.Equal("...", sign.Text);
        // The second argument is the fallback, shown because the key cannot be found.
        sign.SetKey("stone_key", "Some stone", forceUpdateView: true);
        Assert.Equal("Some stone", sign.MainComponent.Value);
    }

    [Fact]
    public void OwnTextsAndOptionsChangeTheLabel()
    {
        Start("en-US");
        var label = _world.Instantiate(_world.Content.FindPrefab("Sign")!).GetComponent<LocalizedTextModule>()!;
        label.Formatter = (_, text) => text + " here";
        // The case is changed after the formatter has run: "Wood" becomes "Wood here" and then
        // "WOOD HERE", with the added words in capitals too.
        label.StringCaseOverriding = StringCaseOverriding.ToUpper;
        _world.Tick();
        Assert.Equal("WOOD HERE", label.MainComponent.Value);

        label.SetCustomText("mine", forceUpdateView: true);
        Assert.Equal("MINE HERE", label.MainComponent.Value);
        label.RemoveCustomText();
        // Removing the custom text does not refresh the view by itself, and a tick does not
        // either. Only the forced update below brings the translation back.
        _world.Tick();
        Assert.Equal("MINE HERE", label.MainComponent.Value);
        label.UpdateView(force: true);
        Assert.Equal("WOOD HERE", label.MainComponent.Value);
    }

    [Fact]
    public void ALabelThatNobodySawHasLearntTheLanguageWhenItComesBack()
    {
        Start("en-US");
        var label = _world.Instantiate(_world.Content.FindPrefab("Sign")!).GetComponent<LocalizedTextModule>()!;
        _world.Tick();
        label.SceneObject.SetActive(false);
        LocalizationService.Instance.SetCurrentCulture("de-DE");
        // The label was inactive when the language changed. Becoming active must refresh it at
        // once, as no tick follows before the check.
        label.SceneObject.SetActive(true);
        Assert.Equal("Holz", label.MainComponent.Value);
    }

    [Theory]
    [InlineData("ar", 38, Align.Right, Font.Heavy)]
    [InlineData("en-US", 30, Align.Left, Font.Bold)]
    public void ALanguageMayHaveItsOwnLetters(string language, float size, Align align, Font font)
    {
        Start(language);
        var sign = _world.Instantiate(_world.Content.FindPrefab("Sign")!).GetComponent<Text>()!;
        // For Arabic the font override turns Bold into Heavy and multiplies the size: 30 * 1.25 =
        // 37.5, which becomes 38. It also moves the text to the right and sets Reorder. English
        // keeps the values of the prefab.
        Assert.Equal((size, align, font, language == "ar"), (sign.Size, sign.Align, sign.Font, sign.Reorder is not null));
    }

    /// <summary>
    /// Once a text has an Arabic letter, its runs change places and only the Arabic ones are
    /// reversed inside. "ab xy cd" splits into "ab ", "xy" and " cd", which gives " cd", "yx", "ab
    /// ". Text without Arabic stays as it is. The two halves of an emoji must stay in order, and a
    /// lone half must come through unharmed.
    /// </summary>
    [Theory]
    [InlineData("ab xy cd", " cdyxab ")]
    [InlineData("ab cd", "ab cd")]
    [InlineData("yx", "xy")]
    [InlineData("yx🙂yx", "xy🙂xy")]
    [InlineData("a\ud83d", "a\ud83d")]
    [InlineData("", "")]
    public void RightToLeftTextIsTurnedRound(string written, string seen)
    {
        // x and y stand for two Arabic letters.
        Assert.Equal(InArabic(seen), BidirectionalTextUtils.ConvertToLtr(InArabic(written)));

        static string InArabic(string text) => text.Replace('x', 'س').Replace('y', 'م');
    }

    [Fact]
    public void ALongArabicTextIsReadFromItsFirstLine()
    {
        var text = _world.CreateObject("Label").AddComponent<Text>();
        var turned = new List<string>();
        text.Reorder = line =>
        {
            turned.Add(line);
            return BidirectionalTextUtils.ConvertToLtr(line);
        };
        // Reorder gets one line at a time, from the top down. Turning the whole text at once would
        // put the last line first.
        text.Measure("سم\nمس", 1000);
        Assert.Equal(["سم", "مس"], turned);
    }

    /// <summary>
    /// The digits move to the left end but keep their own order, 1 before 2, while the letter and
    /// its mark are reversed.
    /// </summary>
    [Fact]
    public void VowelMarksTurnWithTheirLettersAndDigitsStay() =>
        Assert.Equal("\u0661\u0662\u064e\u0633", BidirectionalTextUtils.ConvertToLtr("\u0633\u064e\u0661\u0662"));

    [Fact]
    public void ATableOfCharactersCanBeWrittenAndRead()
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(1);
        writer.Write(1);
        // The two integers before it take 4 bytes each, so the record begins at byte 8, where the
        // slice below starts. The fifth field, R, gives the direction that must survive the round
        // trip.
        UnicodeTableRecord.Parse("0041;LATIN CAPITAL LETTER A;Lu;0;R;;;;;N;;;;0061;").Write(writer);
        var record = UnicodeTableRecord.Read(new BinaryReader(new MemoryStream(file.ToArray()[8..])));
        Assert.Equal(new UnicodeTableRecord('A', BidirectionalCategory.RightToLeft), record);
    }

    /// <summary>
    /// Fills the provider before the service runs. The keys are uneven on purpose: english_only_key
    /// and greedy_key exist only in English, and Arabic has just wood_key.
    /// </summary>
    private void Start(string language)
    {
        _texts.SetLocalizedStrings("en-US", new Dictionary<string, string>
        {
            ["wood_key"] = "Wood", ["english_only_key"] = "{0} stone", ["greedy_key"] = "{0} {1} {2}", ["count_key"] = "{0} wood",
        });
        _texts.SetLocalizedStrings("de-DE", new Dictionary<string, string> { ["wood_key"] = "Holz", ["count_key"] = "{0} Holz" });
        _texts.SetLocalizedStrings("ar", new Dictionary<string, string> { ["wood_key"] = "خشب" });
        var config = new LocalizationServiceConfig { CurrentCultureName = language, LocalizationProvider = _texts };
        config.LanguageSettings.Add(new LanguageSettings
        {
            Language = "ar",
            FontOverrides = { new FontOverride { SourceFont = Font.Bold, OverridingFont = Font.Heavy, SizeMultiplier = 1.25f } },
        });
        AppHost.CreateDefault().AddLocalizationService(config);
        LocalizationService.Instance.Run();
    }

    /// <summary>
    /// It is static because a field initializer calls it, before there is an instance to use.
    /// </summary>
    private static ContentLibrary Content()
    {
        var content = new ContentLibrary(typeof(LocalizedTextModule).Assembly);
        content.AddText("Sign.prefab.yaml", "Text: { value: ..., size: 30, align: Left }\nLocalizedTextModule: wood_key\n");
        // Single fails the setup if the table is absent or lies in more than one folder.
        content.AddText("UnicodeTable.txt", File.ReadAllText(Directory.EnumerateFiles(new Platform().ContentFolder, "UnicodeTable.txt", SearchOption.AllDirectories).Single()));
        return content;
    }
}
