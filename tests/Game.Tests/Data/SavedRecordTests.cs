using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Bson;
using Newtonsoft.Json.Linq;

namespace Tidemark.Game.Tests;

/// <summary>Players keep their saves for years, so what each record writes is fixed to the letter.</summary>
public sealed class SavedRecordTests
{
    private static readonly JsonSerializer Serializer = JsonSerializer.Create(SaveFormat.CreateSettings());

    public static TheoryData<Type, string> Records => new()
    {
        { typeof(ResourceStorageContainer), """{"r":{"Wood":3,"ShellConch":1,"FossilArmor1":2},"ur":["Wood","ShellCoral"],"rt":4,"rl":20,"ps":true}""" },
        { typeof(ResourceLevelContainer), """{"_levels":{"Ruby":2}}""" },
        { typeof(ResourceMineContainer), """{"_lastInerationTime":"2030-01-01T10:20:30Z","_interval":60.5,"_multiplier":2.0}""" },
        { typeof(SettlementWorkerContainer), """{"_workers":{"UnemployedCollector":1},"_houseLinks":{"house_1":{"id":"worker_1","type":"WoodCollector"}}}""" },
        { typeof(IslandStepData), """{"incommingCurrency":{"Money":50},"outcommingCurrency":{"None":20},"iapProductIds":["gold0"],"rewardedVideoCount":1,"completedCaveCount":2,"enemyKillCountCount":3,"petCount":4,"backPackCount":5,"sessionCount":6,"step":7,"currentMission":"m","currentLocation":"Level"}""" },
        { typeof(IslandZoneUpdateContainer), """{"_lastUpdateTime":"2030-01-01T10:20:30Z","_zones":{"z":"a"},"_clearedZones":{"z":null},"_usedAsFirst":["b"]}""" },
        { typeof(IslandCaveStateContainer), """{"hc":{"bat":0.5},"lst":"2030-01-01T10:20:30Z","dr":{"r":{},"ur":[],"rt":0,"rl":2147483647,"ps":false},"drp":{"x":1.0,"y":2.0,"z":3.0},"bt":{"r":{"Gold":2},"ur":["Gold"],"rt":2,"rl":2147483647,"ps":false},"rc":9}""" },
        { typeof(IslandEnemySetContainer), """{"_unlocked":true,"_killedEnemies":["orc"],"_enemiesCount":2}""" },
        { typeof(EquipmentItem), """{"_level":14,"_key":"6f9619ff-8b86-d011-b42d-00c04fc964ff","_id":"iron_sword","_rarity":"Epic","_isNew":true}""" },
        { typeof(DailyShopItem), """{"Item":{"_level":1,"_key":"6f9619ff-8b86-d011-b42d-00c04fc964ff","_id":"bow","_rarity":"Common","_isNew":false},"IsSold":true}""" },
        { typeof(HomeRoomContainer), """{"_interiorObjects":{"bed":{"p":{"x":1.0,"y":0.0,"z":2.0},"r":{"x":0.0,"y":1.0,"z":0.0,"w":0.0}}},"_floor":"oak","_walls":null}""" },
        { typeof(HomeShopPlaceContainer), """{"_presentationTime":"0001-01-01T00:00:00Z","_product":"bed"}""" },
        { typeof(IslandDataContainer), """{"_id":"","_name":"Tideholm","_progress":40,"_wasVisited":true,"_flagData":{"_flagColorType":"Braun","_flagEmblemType":"Emblem_3","_flagPatternType":"Pattern1","_flagPatternColorType":"Texture10","_flagEmblemColorType":"White"},"_caveGiftWasDropped":true}""" },
        { typeof(StoreScreenDailyProductDescriptor), """{"_resourceType":"Gold","_resourceAmount":5,"_priceResourceType":"Money","_priceResourceAmount":0,"_rewardedVideoCount":2,"_purchased":false}""" },
        { typeof(ResourceOfferPurchaseTime), """{"OfferName":"offer1","LastPurchaseTime":"2030-01-01T10:20:30Z"}""" },
    };

    [Theory]
    [MemberData(nameof(Records))]
    public void EveryRecordComesBackAsItWasWritten(Type type, string json)
    {
        Assert.Equal(json, Write(Read(type, json)));

        using var memory = new MemoryStream();
        using (var writer = new BsonDataWriter(memory) { CloseOutput = false })
            Serializer.Serialize(writer, Read(type, json));
        memory.Position = 0;
        using var reader = new BsonDataReader(memory) { DateTimeKindHandling = DateTimeKind.Utc };
        Assert.Equal(json, Write(Serializer.Deserialize(reader, type)!));
    }

    [Fact]
    public void NamesAndNumbersOfOlderSavesAreRead()
    {
        var storage = (ResourceStorageContainer)Read(typeof(ResourceStorageContainer),
            """{"_resources":{"Shell\u0421onch":4,"11":5,"Wood":6},"_uniqueCollectedResources":["Shell\u0421oral","FossilStart"],"_resourcesTotal":15,"_resourcesLimit":30,"_isPlayerStorage":true}""");
        Assert.Equal("""{"r":{"ShellConch":4,"ShellCoral":5,"Wood":6},"ur":["ShellCoral","FossilArmor1"],"rt":15,"rl":30,"ps":true}""", Write(storage));

        var pose = (ObjectPose)Read(typeof(ObjectPose), """{"_position":{"x":1,"y":2,"z":3}}""");
        Assert.Equal(new Vector3(1, 2, 3), pose.Position);
        Assert.True(SavedName.TryParse<VavazovoPatternType>("Pattern10", out var pattern));
        Assert.Equal("Pattern1", pattern.ToString());
    }

    [Fact]
    public void WhatThisVersionDoesNotKnowIsSkippedAndNothingElse()
    {
        using var log = new LogCapture();
        var storage = Read(typeof(ResourceStorageContainer), """{"r":{"Moonstone":{"deep":[1]},"Wood":2},"ur":["Moonstone","Wood"],"rt":2,"rl":9,"ps":false,"new":[{}]}""");
        Assert.Equal("""{"r":{"Wood":2},"ur":["Wood"],"rt":2,"rl":9,"ps":false}""", Write(storage));

        var flag = Read(typeof(FlagDataContainer), """{"_flagColorType":"Ultraviolet","_flagEmblemType":"Emblem_2"}""");
        Assert.Equal("LightBlue Emblem_2", $"{JObject.Parse(Write(flag))["_flagColorType"]} {((FlagDataContainer)flag).FlagEmblemType}");
        Assert.Equal(3, log.Warnings.Count());
    }

    [Fact]
    public void AnEmptyEntryCostsNothingElse()
    {
        using var world = new World(GameContent.Shared);
        var save = (GameSaveData)Read(typeof(GameSaveData), """
            {"_inventory":[null,{"_id":"iron_sword"}],"_resourceStorages":{"PlayerStorage":null,"Box":{"r":{"Wood":2}}},"_homeRooms":{"DefaultRoom":null},
             "_completedTutorials":[null,"Build_House"],"_holeUpdate":{"_clearedZones":{"z":null}}}
            """);
        Assert.Equal("iron_sword", Assert.Single(save.GetInventory()).ID);
        Assert.Equal((0, 2), (save.GetResource("PlayerStorage", ResourceType.Wood), save.GetResource("Box", ResourceType.Wood)));
        Assert.NotNull(save.GetRoom(HomeRoomType.DefaultRoom));
        Assert.Contains("""_completedTutorials":["Build_House"]""", Write(save), StringComparison.Ordinal);
        Assert.Contains("""_clearedZones":{"z":null}""", Write(save), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("_completedTutorials", """{"a":1}""")]
    [InlineData("_completedTutorials", "[{}]")]
    [InlineData("_upgradeLevels", "[1]")]
    [InlineData("_upgradeLevels", """{"Axe":{"a":1}}""")]
    [InlineData("_playerCharacterPet", """{"a":1}""")]
    public void AValueOfAnotherShapeEndsTheReading(string member, string value)
    {
        using var world = new World();
        Assert.Contains(member, $"{JObject.Parse(Write(new GameSaveData()))}", StringComparison.Ordinal);
        var mistake = Assert.Throws<JsonSerializationException>(() => Read(typeof(GameSaveData), $$"""{"{{member}}":{{value}},"_xp":5}"""));
        Assert.Contains(member, mistake.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void SettingsTakeSingleValuesFromJsonByTheirStoredNames()
    {
        var settings = new CloudSaveSettings();
        using (var reader = new JsonTextReader(new StringReader("""{"_timer":5,"_triggers":"PurchaseIap, Timer","_firstLaunchAction":1,"IsEnabled":true}""")))
            Serializer.Populate(reader, settings);
        Assert.Equal((5, 3, false), (settings.Timer, settings.IslandLevelStep, settings.IsEnabled));
        Assert.Equal((CloudSaveTriggers.PurchaseIap | CloudSaveTriggers.Timer, CloudSaveFirstLaunchAction.AutoLogin), (settings.Triggers, settings.FirstLaunchAction));

        var reward = (StoreScreenRewardSettings)Read(typeof(StoreScreenRewardSettings), """{"RewardType":"Item","Id":"iron_sword","Amount":2}""");
        Assert.Equal((RewardType.Item, "iron_sword", 2), (reward.RewardType, reward.Id, reward.Amount));
    }

    [Fact]
    public void EveryEnumerationValueHasOneNameOnly()
    {
        var doubled = typeof(ResourceType).Assembly.GetTypes()
            .Where(type => type.IsEnum && !type.IsDefined(typeof(FlagsAttribute), false) && type != typeof(HapticFeedbackType))
            .Where(type => Enum.GetNames(type).Length != Enum.GetValuesAsUnderlyingType(type).Cast<object>().Distinct().Count());
        Assert.Empty(doubled);
    }

    private static object Read(Type type, string json)
    {
        using var reader = new JsonTextReader(new StringReader(json));
        return Serializer.Deserialize(reader, type)!;
    }

    private static string Write(object record)
    {
        var text = new StringWriter();
        Serializer.Serialize(text, record);
        return text.ToString();
    }
}
