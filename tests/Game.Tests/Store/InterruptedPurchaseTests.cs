namespace Tidemark.Game.Tests.Store;

public sealed class InterruptedPurchaseTests
{
    [Theory]
    [InlineData(DesktopStore.Answer.Sell)]
    [InlineData(DesktopStore.Answer.SellPending)]
    public void WheneverTheGameDiesThePlayerGetsWhatHeHasPaidForOnce(DesktopStore.Answer answer)
    {
        var store = new DesktopStore { NextAnswer = answer, Delay = 1 / 60f };
        using var level = new PlayedLevel("OfferGround", prepare: _ => IapService.Instance.Store = store);
        level.Restart();
        for (var ticks = 0; ticks < 5; ticks++)
        {
            var (sold, known) = (store.Sold, level.Save.GetSuccessfulIAPCount("vipweek"));
            IapServiceHelper.PurchaseProduct(IapProductIds.VipWeek, null);
            for (var i = 0; i < ticks; i++)
                level.World.Tick();
            level.Restart(isKilled: true);
            store.Pay();
            level.Run(0.2f);
            level.Restart(isKilled: true);
            level.Run(0.2f);
            Assert.Equal((ticks, store.Sold - sold), (ticks, level.Save.GetSuccessfulIAPCount("vipweek") - known));
            Assert.Equal(store.Sold > 0, IapServiceHelper.HasAnySubscription());
        }
        Assert.True(store.Sold > 1);
    }
}
