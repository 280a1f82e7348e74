using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Whatever asks for the player's attention comes up one thing after the other.</summary>
public sealed class EyeTests : IDisposable
{
    private readonly PlayedLevel _level = new("TestGround");

    public void Dispose() => _level.Dispose();

    [Fact]
    public void EachClaimIsSeenAtOnceAndEndsWithWhatMadeIt()
    {
        _level.WakeUp();
        _level.Run(3);
        Assert.False(Eye.IsOn(Attention.Screen | Attention.Show | Attention.Deed | Attention.Stop));
        Doings.Current.IsInRing = true;
        _level.World.Tick();
        Assert.Equal((true, true, false), (Eye.IsOn(Attention.Fight), Eye.IsOn(Attention.Deed), Eye.IsOn(Attention.Words)));
        Doings.Current.IsInRing = false;
        InventoryScreen.Show();
        // It is on its way already.
        Assert.True(Eye.IsOn(Attention.Screen) && Eye.IsOn(Attention.Stop));
        _level.Run(1);
        UIScreenLayout.FindScreen<InventoryScreen>()!.Close();
        Assert.Equal((true, false), (Eye.IsOn(Attention.Screen), Eye.IsOn(Attention.Stop)));
        _level.Run(1);
        Assert.False(Eye.IsOn(Attention.Screen | Attention.Fight));
    }

    [Fact]
    public void ANewLevelIsToldWhenTheJoyOverNewLandIsOver()
    {
        _level.WakeUp();
        _level.Save.XP = 65;
        Assert.True(_level.World.RunUntil(static () => Moments.Current.Rest(MomentRank.Built) > 0, 6));
        _level.Run(4);
        _level.Save.XP = 200;
        _level.Run(0.5f);
        Moments.Current.Begin(MomentRank.Land, 4);
        _level.Run(3.8f);
        Assert.Equal(0, Moments.Current.HeadlineRest);
        _level.Run(0.4f);
        Assert.True(Moments.Current.HeadlineRest > 0);
    }

    [Fact]
    public void TwoSpeakersTakeTurns()
    {
        _level.WakeUp();
        _level.Run(3);
        Moments.Current.Begin(MomentRank.Built, 1);
        for (var i = 0; i < 2; i++)
        {
            var speaker = _level.World.CreateObject("Speaker");
            speaker.Transform.Position = _level.Hero.Position + i * Vector3.UnitX;
            var handler = speaker.AddComponent<MessageHandler>();
            (handler.Text, handler.Anchor) = ("crab_talk_key", speaker.Transform);
            handler.ShowMassage();
        }
        var spoken = 0;
        for (var (time, before) = (0f, 0); time < 20; time += Clock.Step)
        {
            _level.World.Tick();
            var now = MessageFactory.Instance.ActiveProducts.Count;
            Assert.True(now < (Moments.Current.Rest(MomentRank.Claim) > 0 ? 1 : 2));
            (spoken, before) = (now > before ? spoken + 1 : spoken, now);
        }
        Assert.Equal(2, spoken);
    }

    /// <summary>A mission may let words stand there until it is over, and its end has words of its own.</summary>
    [Fact]
    public void WordsThatStandThereForGoodHoldNothingUp()
    {
        _level.WakeUp();
        _level.Run(3);
        var message = Message.Create(null, "crab_talk_key");
        _level.Run(1);
        Assert.True(Eye.IsOn(Attention.Talk));
        Assert.True(_level.World.RunUntil(static () => Eye.IsFree(Attention.Talk), 30));
        Assert.True(message.IsActiveAndEnabled);
    }

    /// <summary>Without his first sword the hero would lose the fight.</summary>
    [Fact]
    public void TheFirstSwordIsPointedAtInAFightToo()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Kill_Turtles_1");
        new Player(level).Begin();
        Doings.Current.IsInRing = true;
        level.Save.FirstSwordTutorialStep = 0;
        level.Session.UpdateHeroButton(0);
        Assert.True(level.World.RunUntil(static () => TutorialController.Instance!.Shade.SceneObject.IsActive, 5));
        Assert.True(Eye.IsOn(Attention.Fight));
    }
}
