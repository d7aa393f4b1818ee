/*
 * Holds a table from icon names to a ready-made icon element and the key of a picture. The
 * elements are created once, when the module loads, and every caller that asks for the same name
 * gets the same one. Callers go through a lookup function with a common default, so a name that
 * the table lacks still gets an icon and a picture.
 */
import type {ReactElement} from 'react';
import {BankAccounts} from '#/components/icons/BankAccounts';
import {BankLiabilityInsurancePlaceHolder} from '#/components/icons/BankLiabilityInsurancePlaceHolder';
import {ChequeIcon} from '#/components/icons/ChequeIcon';
import {FinancialPlannerTabIcon} from '#/components/icons/FinancialPlannerTabIcon';
import {GoalDunmere} from '#/components/icons/GoalDunmere';
import {GoalIcon} from '#/components/icons/GoalIcon';
import {GoalSproutel} from '#/components/icons/GoalSproutel';
import {GrowthStrategiesNavBaricon} from '#/components/icons/GrowthStrategiesNavBaricon';
import {PersonaliseRecommendation} from '#/components/icons/PersonaliseRecommendation';
import {PortfolioHealthIcon} from '#/components/icons/PortfolioHealthIcon';
import {RealEstatePlaceHolder} from '#/components/icons/RealEstatePlaceHolder';
import {SaveTaxIcon} from '#/components/icons/SaveTaxIcon';
import {TransactionHistory} from '#/components/icons/TransactionHistory';
import {WealthTabIcon} from '#/components/icons/WealthTabIcon';
import type {imageAssets} from '#/components/imageAssets';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {OfferingColors} from '#/components/primary/vantile/chartColors';

/**
 * The picture is a key, not the image itself. As imageAssets is imported only as a type, a
 * misspelled key fails to compile, yet this module doesn't load the images.
 */
type Look = {icon: ReactElement; picture: keyof typeof imageAssets};

/**
 * Icons that aren't given this size here are drawn at their own default size.
 */
const SMALL = {width: 20, height: 20};

/**
 * Partial makes a lookup possibly undefined, so the compiler insists on a fallback. Names are
 * compared exactly: if a key is changed here, the old name gets the default look.
 */
const LOOKS: Partial<Record<string, Look>> = {
  PortfolioHealthIcon: {
    icon: <PortfolioHealthIcon {...SMALL} color={baseColors.orange_600} />,
    picture: 'healthyPortfolio',
  },
  SIPInvestmentIcon: {icon: <GoalIcon color={baseColors.orange_600} />, picture: 'calendarImage'},
  LumpsumInvestmentIcon: {icon: <GoalIcon color={OfferingColors.crayola} />, picture: 'shortTermMoney'},
  RetirementPlanningIcon: {icon: <GoalDunmere {...SMALL} />, picture: 'dunmere'},
  ChildEducationIcon: {icon: <GoalSproutel {...SMALL} />, picture: 'quillan'},
  VacationPlanningIcon: {icon: <GoalIcon />, picture: 'skylen'},
  WealthTrackingOtherIcon: {icon: <GoalIcon />, picture: 'writingBoard'},
  WealthTrackingIcon: {icon: <WealthTabIcon />, picture: 'longTermPortfolio'},
  RiskProfileIcon: {icon: <PersonaliseRecommendation {...SMALL} />, picture: 'portfolioHealthRiskCard'},
  GrowthStrategiesIcon: {icon: <GrowthStrategiesNavBaricon {...SMALL} />, picture: 'growthStrategyImages'},
  TransactionIcon: {icon: <TransactionHistory />, picture: 'noTransactions'},
  RealEstateIcon: {icon: <RealEstatePlaceHolder />, picture: 'homepagePicture'},
  BankAccontIcon: {icon: <BankAccounts />, picture: 'bankMandateRegistration'},
  LoansIcon: {icon: <ChequeIcon />, picture: 'loan'},
  GovernmentSavingIcon: {icon: <SaveTaxIcon />, picture: 'emergencyFund'},
  LifeInsuranceIcon: {icon: <BankLiabilityInsurancePlaceHolder />, picture: 'insuredEnough'},
  FinancialPlanningIcon: {icon: <FinancialPlannerTabIcon />, picture: 'healthyPortfolio'},
};

/**
 * Used for a missing name as well as an unlisted one: 'LoansIcon' finds the cheque icon with
 * 'loan', while 'SomeNewIcon' ends up here.
 */
const USUAL: Look = {icon: <GoalIcon color={baseColors.orange_600} />, picture: 'healthyPortfolio'};

/** The icon and the picture for a feature, by the name that the service uses. */
export const lookOf = (icon = '') => LOOKS[icon] ?? USUAL;
