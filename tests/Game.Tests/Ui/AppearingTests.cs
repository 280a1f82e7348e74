using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>How widgets come, go, multiply and scroll.</summary>
public sealed class AppearingTests
{
    [Fact]
    public void TheLastWordCountsForWhatComesAndGoes()
    {
        using var hud = new UiBench("/Hud: { Canvas:, /Card: { Group: } }");
        var card = hud.Get<Group>("Hud/Card");
        hud.World.Clock.Pause(this);
        card.ShowCanvasGroup(0.1f);
        card.HideCanvasGroup();
        hud.Run(0.5f);
        Assert.Equal((0f, Vector3.Zero), (card.Alpha, card.Transform.LocalScale));

        // Real time brings it back, but a delayed end waits for the game.
        card.ShowCanvasGroup(0.1f);
        hud.Run(0.5f);
        Assert.Equal((1f, Vector3.One), (card.Alpha, card.Transform.LocalScale));
        card.HideCanvasGroup(0.1f, onlyAlpha: true);
        hud.Run(0.5f);
        Assert.Equal(1, card.Alpha);
        hud.World.Clock.Resume(this);
        hud.Run(0.5f);
        Assert.Equal((0f, Vector3.One), (card.Alpha, card.Transform.LocalScale));
    }

    [Fact]
    public void ABounceTellsOfEachRound()
    {
        using var hud = new UiBench("/Hud: { Canvas: }");
        var (place, rounds) = (hud.Scene.Find("Hud")!.Transform, 0);
        place.LightBounce(2, 1.2f, 0.9f, 0, 0.1f, () => rounds++);
        hud.Run(0.1f);
        Assert.Equal((1.2f, 0), (MathF.Round(place.LocalScale.X, 2), rounds));
        hud.Run(1);
        Assert.Equal((1f, 2), (place.LocalScale.X, rounds));
    }

    [Fact]
    public void ABouncingCardFadesAndBouncesAfterOneDelay()
    {
        using var hud = new UiBench("/Hud: { Canvas:, /Card: { Group: { alpha: 0 } } }");
        var card = hud.Get<Group>("Hud/Card");
        card.ShowCanvasGroup(1.2f, 0.9f, 0.3f, 0.1f, animated: true);
        hud.Run(0.29f);
        Assert.Equal((0f, 1f), (card.Alpha, card.Transform.LocalScale.X));
        hud.Run(0.06f);
        Assert.True(card.Alpha > 0);
        Assert.True(card.Transform.LocalScale.X > 1);
    }

    [Fact]
    public void AListMakesAsManyItemsAsItNeeds()
    {
        using var hud = new UiBench("/Hud: { Canvas:, /List: { Column:, NumberedLabels: /One, /One: { Text: } } }");
        var list = hud.Get<NumberedLabels>("Hud/List");
        list.Init(4, (label, number) => label.Value = $"{number}");
        Assert.Equal(["0", "1", "2", "3"], list.Select(label => label.Value));
        var order = new List<int>();
        list.Init(2, (_, number) => order.Add(number), isFirstItemProcessedLast: true);
        hud.World.Tick();
        Assert.Equal([1, 0], order);
        Assert.Equal(2, list.Transform.ChildCount);
    }

    [Fact]
    public void AChatKeepsItsNewestLineInSight()
    {
        using var hud = new UiBench("""
            /Hud:
              Canvas:
              /Chat:
                Box: { anchor: Center, size: 600 400 }
                ScrollView: { content: /Lines }
                ChatLog: { messageTemplate: Line, scrollRect: . }
                /Lines: { Box: { anchor: TopEdge }, Column: { fitsHeight: true } }
            """, ("Line.prefab.yaml", """
            Box: { size: 0 150 }
            Row:
            ChatMessage:
              layoutGroup: .
              flexibleSpace: /Space
              icon: /Face
              iconRoot: /Face
              background: /Bubble
              bubble: /Bubble
              leftTip: /Bubble/Left
              rightTip: /Bubble/Right
              text: /Bubble/Text
            /Face: { Box: { size: 100 100 }, Group:, Image: }
            /Bubble: { Group:, Image:, /Text: { Text: }, /Left: { Image: }, /Right: { Image: } }
            /Space:
            """));
        var (chat, lines) = (hud.Get<ChatLog>("Hud/Chat"), hud.Get<Box>("Hud/Chat/Lines"));
        chat.PostMessage("Where am I?", null, ChatMessage.Orientation.Left, animate: true);
        Assert.Equal(200, Top(lines));
        for (var i = 0; i < 4; i++)
            chat.PostMessage("On an island.", null, ChatMessage.Orientation.Right, animate: false);
        hud.Run(0.5f);
        Assert.Equal((750f, 550f), (lines.Rect.Height, Top(lines)));
        Assert.Equal(1, lines.Transform.GetChild(0).GetComponent<ChatMessage>()!.SceneObject.Find("Bubble")!.GetComponent<Group>()!.Alpha);
        chat.Clear();
        hud.World.Tick();
        Assert.Equal(0, lines.Transform.ChildCount);
    }

    private static float Top(Box box) => box.Transform.LocalPosition.Y + box.Rect.Max.Y;
}
