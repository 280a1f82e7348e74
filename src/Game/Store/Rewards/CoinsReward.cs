namespace Tidemark.Game;

public sealed class CoinsReward(Sprite? icon, int amount) : ScatteredReward(icon, ResourceType.Money, amount)
{
    public override string Text => "+" + base.Text;
}
