using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player has earned but does not have yet.
public sealed partial class GameSaveData
{
    [JsonProperty] private List<Debt> _debts = [];

    public IReadOnlyList<Debt> Debts => _debts;

    /// <summary>Notes what the player has earned but not taken yet, such as goods or a chest, so that no crash can take it.</summary>
    /// <returns>The debt, or an earlier one for the same thing, to which this one was added.</returns>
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

    /// <summary>Takes an amount off a debt. Call this when the player gets what he is owed, or when a new debt replaces this one.</summary>
    public void Settle(Debt debt, int amount = 1)
    {
        debt.Amount -= amount;
        if (debt.Amount <= 0)
            _debts.Remove(debt);
    }
}
