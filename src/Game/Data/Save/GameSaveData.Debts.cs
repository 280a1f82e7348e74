using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player has earned but does not have yet.
public sealed partial class GameSaveData
{
    [JsonProperty] private List<Debt> _debts = [];

    public IReadOnlyList<Debt> Debts => _debts;

    /// <summary>Notes goods that the player has earned but not picked up yet, so that no crash can take them.</summary>
    /// <returns>The debt, perhaps together with more of the same goods.</returns>
    public Debt Owe(Debt debt)
    {
        if (_debts.Find(debt.IsLike) is not { } known)
        {
            _debts.Add(debt);
            return debt;
        }
        known.Amount += debt.Amount;
        return known;
    }

    /// <summary>Takes an amount off a debt, because the player has got it.</summary>
    public void Settle(Debt debt, int amount = 1)
    {
        debt.Amount -= amount;
        if (debt.Amount <= 0)
            _debts.Remove(debt);
    }
}
