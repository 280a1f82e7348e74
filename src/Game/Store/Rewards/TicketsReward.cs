namespace Tidemark.Game;

public sealed class TicketsReward(Sprite? icon, int amount) : ScatteredReward(icon, ResourceType.Ticket, amount);
