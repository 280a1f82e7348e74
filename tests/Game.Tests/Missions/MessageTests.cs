namespace Tidemark.Game.Tests;

public sealed class MessageTests
{
    private const string Hidden = "<color=#f5f3e6>";

    private static UiBench OpenHud() => new("""
        /UICamera: { Camera: { isOrthographic: true, layers: [] }, UICamera: }
        /Hud: { Canvas:, /Messages: { MessageFactory: Bubble } }
        """, ("Bubble.prefab.yaml", "{ Box: { anchor: Center }, Group:, Row: { fitsWidth: true, fitsHeight: true }, Message: { message: /Text, room: /Text, tip: /Tip }, /Text: { Text:, LayoutItem: }, /Tip: { Box: } }"));

    [Theory]
    [InlineData("Hi", new[] { $"{Hidden}Hi</color>", $"H{Hidden}i</color>", "Hi" })]
    [InlineData("a👩‍🚀<3", new[] { $"{Hidden}a👩‍🚀<3</color>", $"a{Hidden}👩‍🚀<3</color>", $"a👩‍🚀{Hidden}<3</color>", $"a👩‍🚀<{Hidden}3</color>", "a👩‍🚀<3" })]
    [InlineData("<color=red>a<b>b</b></color>c", new[] { $"{Hidden}a<b>b</b>c</color>", $"<color=red>a{Hidden}<b>b</b>c</color></color>", $"<color=red>a<b>b{Hidden}</b>c</color></color>", "<color=red>a<b>b</b></color>c" })]
    public void ATextIsWrittenByLettersThatArePlainToSee(string text, string[] steps)
    {
        var typed = new TypedText(text);
        Assert.Equal(steps, Enumerable.Range(0, typed.Length + 1).Select(typed.Show));
    }

    [Theory]
    [InlineData("Ouch!", 2.5f, 2.5f)]
    [InlineData("Who lives under my island? I'll build a lift!", 3.2f, 4)]
    [InlineData("谁住在我的岛底下？我要造部升降机！", 2.6f, 4)]
    public void ALongTextIsReadLonger(string text, float least, float most) => Assert.InRange(new TypedText(text).ReadingTime, least, most);

    [Fact]
    public void ABubbleWritesItselfWhileTheGameIsPausedAndCanBeHurried()
    {
        using var hud = OpenHud();
        hud.World.Clock.Pause(this);
        var message = Message.Create(null, "0123456789");
        var text = message.GetComponentInChildren<Text>()!;
        hud.Run(0.35f);
        Assert.True(message.AnimationInProgress);
        Assert.StartsWith("0", text.Value);
        Assert.Contains(Hidden, text.Value);
        message.CompleteAnimation();
        Assert.Equal("0123456789", text.Value);

        // From its pool it comes with another text, and all by itself.
        message.HideAndDestroy();
        hud.Run(0.2f);
        Assert.Empty(MessageFactory.Instance.ActiveProducts);
        Assert.Same(message, Message.Create(null, "New"));
        hud.Run(0.5f);
        Assert.Equal(("New", false), (text.Value, message.AnimationInProgress));
    }

    /// <summary>Letters that are still to come have the colour of the bubble, so only an opaque bubble hides them. It is never empty.</summary>
    [Fact]
    public void ABubbleComesWithItsFirstLettersAndHidesTheRest()
    {
        using var hud = OpenHud();
        var message = Message.Create(null, new string('a', 100));
        var (text, bubble) = (message.GetComponentInChildren<Text>()!, message.GetComponent<Group>()!);
        var written = 0;
        for (var tick = 0; tick < 60; tick++)
        {
            if (tick == 50)
                message.HideAndDestroy();
            hud.Run(1 / 60f);
            Assert.True(bubble.Alpha >= 1 || text.Color.A == 0, $"In tick {tick} it shines through.");
            Assert.True(bubble.Alpha < 1 || text.Color.A == 1 && !text.Value.StartsWith(Hidden, StringComparison.Ordinal), $"In tick {tick} it is empty.");
            written += text.Color.A == 1 ? 1 : 0;
        }
        Assert.InRange(written, 20, 50);
    }

    [Fact]
    public void NewsStayAsLongAsTheyShall()
    {
        using var hud = new UiBench("/Hud: { Canvas:, /News: { active: false, Text:, Outline: 8, Announcer: { text: ., outline: . } } }");
        var news = hud.Get<Announcer>("Hud/News");
        news.Show("Defeated!", 1);
        hud.Run(1.35f);
        Assert.Equal((1f, 8f), (news.GetComponent<Text>()!.Color.A, news.GetComponent<Outline>()!.Width));
        hud.Run(0.35f);
        Assert.False(news.SceneObject.IsActive);

        news.Show("Treasure!", 1);
        hud.Run(1);
        news.Show("More of it!", 0);
        hud.Run(10);
        Assert.True(news.SceneObject.IsActive);
        news.Hide();
        hud.Run(0.3f);
        Assert.False(news.SceneObject.IsActive);
    }
}
