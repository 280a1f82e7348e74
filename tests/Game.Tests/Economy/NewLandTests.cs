namespace Tidemark.Game.Tests;

public sealed class NewLandTests
{
    /// <summary>New land may bring pets, the ring of the next land, settlers, and birds that look for a perch.</summary>
    [Theory]
    [InlineData("Dynamic-PurchaseCell-Cell_05")]
    [InlineData("Dynamic-PurchaseCell-Cell_06")]
    [InlineData("UL_Open_Snail")]
    [InlineData("Dynamic-PurchaseCell-Cell_B2")]
    public void NothingStandsOnTheWaterBeforeTheLandIsThere(string mission)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        new Player(level).Begin();
        var pad = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!;
        var before = level.World.FindAll<Model>().ToHashSet();
        pad.Unlock();
        level.Hero.GetComponent<NavAgent>()!.Warp(pad.Transform.Position);
        Assert.True(level.World.RunUntil(() => level.World.Graphics.Wave is not null, 2), "It does not rise.");
        var (middle, reach) = (pad.Transform.Parent!.SceneObject.Find("Sea")!.Transform.Position, pad.GetComponent<BoxCollider>()?.Size.X / 2 ?? 3.5f);
        for (; level.World.Graphics.Wave is { } wave; level.World.Tick())
        {
            Assert.DoesNotContain(level.World.FindAll<Model>(), model => !before.Contains(model) && model is { IsActiveAndEnabled: true, Lift: null }
                && model.Bounds.Center is var place && MathF.Max(MathF.Abs(place.X - middle.X), MathF.Abs(place.Z - middle.Z)) < reach && wave.Risen(place.X, place.Z) < 0.9f);
        }
    }
}
